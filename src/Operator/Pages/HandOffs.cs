namespace LudoMivel.Operator;

/// <summary>
/// Hands a signed-in player to a page. The address works once and not for long; using it begins a visit, which a cookie
/// of its own carries, so two pages in one browser never act on each other's subject. Signing out ends both.
/// </summary>
public sealed class HandOffs(Database database, TimeProvider clock, Players players, Sessions sessions) : IArea
{
    public const int AddressSeconds = 120;
    public static readonly TimeSpan VisitLife = TimeSpan.FromMinutes(30);

    sealed record HandOff(int Id, int PlayerId, int SessionId, string Subject);

    DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>The address of a page for the player who asks.</summary>
    /// <param name="path">As the page was mapped, from its first slash on.</param>
    public string Issue(Ask ask, string host, string path, string subject = "")
    {
        var token = Players.NewToken();
        database.Run($"""
            INSERT INTO hand_off(player_id, session_id, path, subject, secret_hash, expires_at)
            VALUES({ask.Player.Id}, {ask.Session?.Id}, {path}, {subject}, {Sessions.Hash(token)},
                {Now.AddSeconds(AddressSeconds)})
            """);
        return $"https://{host}{path}?token={token}";
    }

    /// <summary>Registers a page that only a hand-off opens, and what its form does.</summary>
    public void MapPage(Desk desk, string path, Func<Visit, Reply> show, Func<Visit, Reply>? send = null)
    {
        desk.Get(path, ask => ask.Has("token") ? Begin(ask, path) : show(VisitOf(ask, path)), Access.OwnToken);
        if (send != null) desk.Post(path, ask => send(VisitOf(ask, path)), Access.OwnToken);
    }

    public void Tidy() => database.Run($"DELETE FROM hand_off WHERE expires_at<{Now}");

    public void Forget(Player player) => database.Run($"DELETE FROM hand_off WHERE player_id={player.Id}");

    Reply Begin(Ask ask, string path)
    {
        var id = Find(ask, path, ask.Text("token"), isUsed: false).Id;
        var secret = Players.NewToken();
        database.Run($"""
            UPDATE hand_off SET is_used=1, secret_hash={Sessions.Hash(secret)}, expires_at={Now + VisitLife}
            WHERE id={id}
            """);
        return Reply.Redirect($"{path}?visit={id}").WithCookie($"visit{id}", secret, path);
    }

    Visit VisitOf(Ask ask, string path)
    {
        var found = Find(ask, path, ask.Cookie($"visit{ask.Int("visit")}"), isUsed: true);
        return new(ask, players.WithId(found.PlayerId), found.Subject, $"{path}?visit={found.Id}");
    }

    HandOff Find(Ask ask, string path, string secret, bool isUsed)
    {
        var found = database.One<HandOff>($"""
            SELECT * FROM hand_off
            WHERE secret_hash={Sessions.Hash(secret)} AND path={path} AND is_used={isUsed} AND expires_at>{Now}
            """);
        if (found != null && sessions.Of(players.WithId(found.PlayerId)).Exists(s => s.Id == found.SessionId))
            return found;
        throw new Refusal(410, "LINK_EXPIRED", Tongue.Of(ask.Headers).Say(
            "For your safety a link works once, and only for a short time. Please open the page again from the app.",
            "Pour votre sécurité, un lien ne sert qu'une fois et peu de temps. Rouvrez la page depuis l'application."));
    }
}
