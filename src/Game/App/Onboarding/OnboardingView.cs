namespace LudoMivel.Game;

/// <summary>One of the three pages that a newcomer fills in. It styles itself, in design units.</summary>
public abstract class OnboardingView : Component, IScreenOwner
{
    public DesignFrame page = null!;
    public ScrollView scroll = null!;
    public ContinueDock dock = null!;

    public abstract ScreenKind Screen { get; }

    /// <summary>Every text here is built with its font, and keeps it.</summary>
    public Font FontFor(Label text) => text.Font;

    public abstract void Apply();

    protected override void OnLateUpdate() => Apply();

    protected static void At(Box box, float x, float y, float width, float height) =>
        ActivityPrototypeLayout.At(box, x, y, width, height, 1);
}
