namespace LudoMivel.Operator;

/// <summary>
/// Keeps a failure in one match's background work from the other matches. It is logged once. Any thread may run it.
/// </summary>
sealed class Bulkhead(ILogger log)
{
    readonly HashSet<int> failing = [];

    public void Run(int matchId, Action work)
    {
        try
        {
            work();
            lock (failing) failing.Remove(matchId);
        }
        catch (Exception error)
        {
            bool isNew;
            lock (failing) isNew = failing.Add(matchId);
            if (isNew) log.LogError(error, "What was due in match {Match} could not be done", matchId);
        }
    }
}
