namespace LudoMivel.Game.Legacy;

/// <summary>
/// Destroys the network badges that the connectivity pill replaced, wherever they turn up. No scene of the app has
/// such badges any more; the gallery's "Legacy.NetworkIndicators" shows the removers at work.
/// </summary>
public abstract class OldIndicatorRemover(OldIndicatorRules rules) : Component
{
    bool isLive;

    public bool PersistAcrossScenes { get; set; } = true;

    protected override void OnWake()
    {
        if (Find.All<OldIndicatorRemover>(inactive: true).Exists(other => other.isLive && other.GetType() == GetType()))
        {
            Node.Destroy();
            return;
        }
        isLive = true;
        if (PersistAcrossScenes) Node.KeepAcrossLoads();
        Run(Watch());
    }

    protected abstract IEnumerator Watch();

    protected void KillNow()
    {
        foreach (var node in Find.Nodes(inactive: true))
            if (rules.Match(node)) node.Destroy();
    }

    protected IEnumerator KillEvery(float seconds)
    {
        while (true)
        {
            KillNow();
            yield return Wait.Seconds(seconds);
        }
    }
}
