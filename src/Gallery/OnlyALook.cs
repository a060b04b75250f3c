namespace LudoMivel.Gallery;

/// <summary>
/// For a screen's look without what works behind it: a button that leads nowhere says so. Arrows are left to
/// <see cref="WayHome"/>.
/// </summary>
sealed class OnlyALook : Component
{
    const string Word = "This is only the look of the button.";

    public static void Say() => PageToast.Show(Word);

    protected override void OnStart()
    {
        foreach (var button in Node.AllBelow<Button>(inactive: true))
            if (!button.Node.Name.EndsWith("BackButton") && button.Clicked is { AddedCount: 0, InScene.Count: 0 })
                button.Clicked.Add(Say);
    }
}
