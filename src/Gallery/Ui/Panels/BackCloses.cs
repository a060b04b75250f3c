namespace LudoMivel.Gallery;

/// <summary>
/// Back presses a panel's arrow. A sheet has none, and there its first button, which in the samples closes it.
/// </summary>
sealed class BackCloses : Component
{
    protected override void OnEnable() => App.Back.Add(this, BackRanks.Notice, () =>
    {
        if (LudoMivelAAAMatchFlowSceneRuntime.FindPanel() is { Active: true }) return false;
        (Arrow() ?? Node.GetBelow<Button>())?.OnSubmit();
        return true;
    });

    Button? Arrow()
    {
        foreach (var button in Node.AllBelow<Button>())
            if (button.Node.Name.EndsWith("BackButton")) return button;
        return null;
    }
}
