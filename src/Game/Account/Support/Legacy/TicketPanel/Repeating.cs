namespace LudoMivel.Game.Legacy;

/// <summary>For those who want the last word on a button that others wire too.</summary>
static class Repeating
{
    /// <summary>Does it in the next frame, and again after each pause.</summary>
    public static IEnumerator After(Action step, params float[] pauses)
    {
        yield return null;
        step();
        foreach (var pause in pauses)
        {
            yield return Wait.Seconds(pause);
            step();
        }
    }
}
