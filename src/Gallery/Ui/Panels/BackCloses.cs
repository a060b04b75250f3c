namespace LudoMivel.Gallery;

/// <summary>Back presses the arrow of a panel; a sheet has none, and there the first button is the one that closes it.</summary>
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
