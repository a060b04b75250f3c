namespace LudoMivel.Game;

/// <summary>
/// On home's button back into a match that the backend could not be asked about in time. Asks on quietly, so that a
/// match which has ended meanwhile is settled instead of offered.
/// </summary>
public sealed class RejoinOffer : Component
{
    const float AskEvery = 15, Patience = 5;

    public GameplayResumeBootstrap Resume { get; set; } = null!;

    /// <summary>The resume may bring up a result, which must not come between a player and a payment.</summary>
    bool IsOnTop => Node.IsShown && FadeGroup.InteractableAt(Node) && !NavigationWords.IsHomeCovered;

    protected override void OnEnable() => Run(AskOn());

    IEnumerator AskOn()
    {
        while (true)
        {
            yield return Wait.RealSeconds(AskEvery);
            if (!IsOnTop) continue;
            if (GameplayResumeState.CanResumeNow())
            {
                var call = SessionReply.Ask(GameplayResumeState.ResumeMatchId, Patience);
                yield return call;
                // A match that still runs is the player's to rejoin.
                if (ResumeVerdict.Of(SessionReply.Read(call)) is ResumeResult.TransientError or ResumeResult.Success)
                    continue;
            }
            if (IsOnTop) Resume.TryResumeGameplay();
        }
    }
}
