namespace LudoMivel.Operator;

/// <summary>The scripted replies that still wait for their request.</summary>
public sealed class Script : IArea
{
    const string AddPath = "operator/next-reply";
    const int LongestDelay = 600;

    readonly List<ScriptedReply> waiting = [];

    public void Map(Desk desk) => desk.Post(AddPath, Add, Access.Operator);

    public IEnumerable<Section> Sections() =>
    [
        new("What the next reply says",
            Section.Table(Waiting,
                ("Address", reply => reply.Path),
                ("Times", reply => reply.Times),
                ("Status", reply => reply.Status > 0 ? $"{reply.Status}" : "as it is"),
                ("Fields", reply => reply.Fields?.ToJsonString())),
            Section.Form("Set", AddPath,
                Section.Input("path", "match/submit-settlement.php", 30),
                Section.Input("times", "Times", 5),
                Section.Input("status", "Status", 5),
                Section.Input("fields", """Fields: {"lifecycle_state":"live_blocked"}""", 36),
                Section.Input("delay_seconds", "Delay s", 6),
                Section.Tick("undone", "not carried out"),
                Section.Tick("lost", "lost on the way")))
    ];

    public void Add(ScriptedReply reply)
    {
        lock (waiting) waiting.Add(reply with { Path = reply.Path.Trim().Trim('/') });
    }

    public ScriptedReply[] Waiting
    {
        get { lock (waiting) return [.. waiting]; }
    }

    public ScriptedReply? Take(string path)
    {
        lock (waiting)
        {
            var i = waiting.FindIndex(r => r.Path.Equals(path, StringComparison.OrdinalIgnoreCase));
            if (i < 0) return null;
            var reply = waiting[i];
            if (reply.Times > 1) waiting[i] = reply with { Times = reply.Times - 1 };
            else waiting.RemoveAt(i);
            return reply;
        }
    }

    object Add(Ask ask)
    {
        if (Waiting.Length >= Bounds.Count) throw Refusal.Invalid("Too many replies are waiting.");
        Add(new ScriptedReply(ask.Needed("path"))
        {
            Times = ask.Int("times", 1, 1000, otherwise: 1),
            Status = ask.Int("status", 200, 599),
            Fields = ask.Object("fields"),
            CutAt = ask.Has("cut_at") ? ask.Int("cut_at", least: 0) : null,
            DelaySeconds = ask.Number("delay_seconds", 0, LongestDelay),
            Undone = ask.Flag("undone"),
            Lost = ask.Flag("lost")
        });
        return new { waiting = Waiting.Length };
    }
}
