using System.Text;

namespace LudoMivel.Engine;

/// <summary>A request on its way, and then its result. A routine can wait for it.</summary>
public sealed class HttpCall : IWait
{
    readonly CancellationTokenSource abort = new();
    readonly Action<HttpCall>? completed;
    HttpReply? reply;
    string? text;

    internal HttpCall(HttpRequest request, double deadline, Action<HttpCall>? completed)
    {
        Request = request;
        Deadline = deadline;
        this.completed = completed;
    }

    public HttpRequest Request { get; }
    public HttpOutcome Outcome { get; private set; }
    public bool Done => Outcome != HttpOutcome.Pending;
    public bool Success => Outcome == HttpOutcome.Success;

    /// <summary>The status of the reply; 0 without one.</summary>
    public int Status => reply?.Status ?? 0;

    /// <summary>Empty on success. A time-out has "timeout" in it, a failed connection "network".</summary>
    public string Error { get; private set; } = "";

    public byte[] Content => reply?.Content ?? [];

    /// <summary>The body as text, of an error status too.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Content).TrimStart('\uFEFF');

    public string? Header(string name) => reply?.Headers[name];

    /// <summary>Gives the request up. It is done at once, without an answer.</summary>
    public void Abort() => Fail("Request aborted");

    internal double Deadline { get; }
    internal CancellationToken Aborted => abort.Token;

    internal void Answer(HttpReply answer)
    {
        if (Done) return;
        reply = answer;
        if (answer.Status < 400) Complete(HttpOutcome.Success, "");
        else Complete(HttpOutcome.ErrorStatus, answer.Status >= 500
            ? $"The server has a problem right now (error {answer.Status})." : $"HTTP error {answer.Status}");
    }

    internal void Fail(string error)
    {
        if (Done) return;
        Complete(HttpOutcome.NoAnswer, error);
        abort.Cancel();
    }

    void Complete(HttpOutcome outcome, string error)
    {
        Outcome = outcome;
        Error = error;
        try
        {
            completed?.Invoke(this);
        }
        catch (Exception failure)
        {
            Log.Error($"The receiver of {Request.Method} {Request.Url.Split('?')[0]} failed", failure);
        }
    }
}
