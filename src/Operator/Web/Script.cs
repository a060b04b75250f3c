namespace LudoMivel.Operator;

/// <summary>The scripted replies that still wait for their request.</summary>
public sealed class Script
{
    readonly List<ScriptedReply> waiting = [];

    public void Add(ScriptedReply reply)
    {
        lock (waiting) waiting.Add(reply with { Path = reply.Path.Trim().TrimStart('/') });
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
}
