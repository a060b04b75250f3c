namespace LudoMivel.Game;

/// <summary>Lays its panel out again once that has settled after opening, and when its size changes.</summary>
public abstract class HeadToHeadLayoutDriver(HeadToHeadMode mode) : Component
{
    Routine? pending;

    protected override void OnEnable()
    {
        pending?.Stop();
        if (HeadToHeadLayout.HasEntryGrid(mode, Node)) pending = Run(ApplyWhenSettled());
        else Enabled = false;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled && pending is not { Done: false }) HeadToHeadLayout.Apply(mode, Node, false);
    }

    IEnumerator ApplyWhenSettled()
    {
        yield return null;
        yield return null;
        HeadToHeadLayout.EnsureEntryGridVisible(mode, Node, scrollToTop: false);
        yield return Wait.EndOfFrame;
        HeadToHeadLayout.EnsureEntryGridVisible(mode, Node, scrollToTop: false);
    }
}
