namespace LudoMivel.Game;

/// <summary>
/// The quits of one contest that the backend has not taken yet, each with its own run and player. The newest has keys
/// of its own; one that has to make room is set aside and not dropped.
/// </summary>
sealed class PendingQuits(string mode, QuitRules rules)
{
    const int MostSetAside = 20;

    static SettingsStore Store => App.Settings;

    /// <summary>Oldest first.</summary>
    public List<Quit> All => [.. Read().Select(row => row.ToQuit(mode))];

    public Quit? Of(QuitContext run) => All.Find(quit => quit.Run.RunId == run.RunId);

    public void Save(Quit quit) => Write([.. Without(quit.Run), Row.Of(quit)]);

    public void Clear(QuitContext run) => Write([.. Without(run)]);

    IEnumerable<Row> Without(QuitContext run) => Read().Where(row => row.Run != run.RunId);

    List<Row> Read()
    {
        var rows = Json.Read<List<Row>>(SecurePrefs.GetString(Key("SET_ASIDE"))) ?? [];
        if (Store.GetInt(rules.PendingKey) == 1)
            rows.Add(new(SecurePrefs.GetString(Key("USER")), Store.GetInt(Key("EVENT")), Store.GetInt(Key("ENTRY")),
                Store.GetInt(Key("RUN")), SecurePrefs.GetMoved(Key("TOKEN")), Store.GetInt(Key("MOVES")),
                Store.GetInt(rules.OriginKey)));
        return rows;
    }

    void Write(Row[] rows)
    {
        if (rows.Length < 2) SecurePrefs.DeleteKey(Key("SET_ASIDE"));
        else SecurePrefs.SetString(Key("SET_ASIDE"), Json.Write(rows[..^1].TakeLast(MostSetAside).ToArray()));
        if (rows is [.., var newest]) WriteNewest(newest);
        else DeleteNewest();
        Store.Save();
    }

    void WriteNewest(Row row)
    {
        Store.SetInt(rules.PendingKey, 1);
        SecurePrefs.SetString(Key("USER"), row.User);
        Store.SetInt(Key("EVENT"), row.Event);
        Store.SetInt(Key("ENTRY"), row.Entry);
        Store.SetInt(Key("RUN"), row.Run);
        SecurePrefs.Replace(Key("TOKEN"), row.Token);
        Store.SetInt(Key("MOVES"), row.Moves);
        Store.SetInt(rules.OriginKey, row.Origin);
    }

    void DeleteNewest()
    {
        foreach (var name in (string[])["EVENT", "ENTRY", "RUN", "MOVES"]) Store.Delete(Key(name));
        foreach (var name in (string[])["USER", "TOKEN"]) SecurePrefs.DeleteKey(Key(name));
        Store.Delete(rules.PendingKey);
        Store.Delete(rules.OriginKey);
    }

    string Key(string name) => rules.PendingKeys + name;

    sealed record Row(string User, int Event, int Entry, int Run, string Token, int Moves, int Origin)
    {
        public static Row Of(Quit quit) => new(quit.Run.UserId, quit.Run.EventId, quit.Run.EntryId, quit.Run.RunId,
            quit.Run.RunToken, quit.Run.MovesMade, (int)quit.Origin);

        public Quit ToQuit(string mode) => new(new(mode, User, Event, Entry, Run, Token, Moves),
            Origin == 1 ? QuitSettlementOrigin.ExplicitQuit : QuitSettlementOrigin.DisconnectGraceExpired);
    }
}
