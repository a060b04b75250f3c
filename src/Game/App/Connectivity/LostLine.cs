namespace LudoMivel.Game;

/// <summary>What a page could not load is asked for again by itself: the line may be back by then.</summary>
static class LostLine
{
    const float RetrySeconds = 5;

    /// <param name="isStillDue">Another load has not begun meanwhile. Leaving the page ends the wait, too.</param>
    public static void AskAgainSoon(this Component page, Func<bool> isStillDue, Action ask)
    {
        if (page.IsActiveAndEnabled) page.Run(Wait());

        IEnumerator Wait()
        {
            yield return Engine.Wait.RealSeconds(RetrySeconds);
            if (isStillDue()) ask();
        }
    }
}
