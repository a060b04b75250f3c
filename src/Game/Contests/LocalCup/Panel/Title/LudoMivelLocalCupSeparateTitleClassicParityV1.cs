namespace LudoMivel.Game;

/// <summary>Spreads the cup's name over four layers below its text: a shadow and a face for each line.</summary>
[Single, Order(25870)]
public sealed class LudoMivelLocalCupSeparateTitleClassicParityV1 : Component
{
    string? lastTitle;

    public static void ApplyExistingHierarchy(Node? scope, string? rawTitle)
    {
        if (PanelTools.FindDeep(scope, "CupTitleText") is not { } title) return;
        title.Get<Label>()?.Text = rawTitle ?? "";
        Spread(title, rawTitle);
    }

    protected override void OnEnable() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Get<Label>() is { } source && source.Text != lastTitle) Spread(Node, lastTitle = source.Text);
    }

    static void Spread(Node title, string? text)
    {
        if (title.MaybeChild("MivelCupTitleVisual") is not { ChildCount: >= 4 } layers) return;
        var (one, two) = CupTitle.Split(text, "Cup");
        for (var i = 0; i < 4; i++) layers.Child(i).Get<Label>()?.Text = i < 2 ? one : two;
    }
}
