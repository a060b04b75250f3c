using System.Text.RegularExpressions;
using LudoMivel.Engine;

namespace LudoMivel.Operator;

/// <summary>Carries a push to an app on this machine, if it runs. Tests give a line of their own.</summary>
public partial class PushLine
{
    readonly Dictionary<string, Task> lastCalls = [];

    /// <summary>Returns at once; the messages of one device keep their order.</summary>
    public virtual void Send(string token, PushMessage message, bool isTapped = false)
    {
        // The token comes from outside and names a pipe: it must not lead to any other.
        if (!AppPipe().IsMatch(token)) return;
        var text = Json.Write(
            new { title = message.Title, body = message.Body, data = message.Data, tapped = isTapped });
        lock (lastCalls)
            lastCalls[token] = lastCalls.GetValueOrDefault(token, Task.CompletedTask)
                .ContinueWith(_ => RunningApp.Call(token, text), TaskScheduler.Default);
    }

    [GeneratedRegex(@"^ludomivel-[0-9a-f]{16}\z")]
    private static partial Regex AppPipe();
}
