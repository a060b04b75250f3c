namespace LudoMivel.Operator;

/// <summary>Keeps a failure in one match's background work from the other matches. It is logged once.</summary>
sealed class Bulkhead(ILogger log)
{
    readonly HashSet<int> failing = [];

    public void Run(int matchId, Action work)
    {
        try
        {
            work();
            failing.Remove(matchId);
        }
        catch (Exception error)
        {
            if (failing.Add(matchId)) log.LogError(error, "What was due in match {Match} could not be done", matchId);
        }
    }
}
