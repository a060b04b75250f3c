namespace LudoMivel.Gallery;

/// <summary>Back presses the first button of a sheet, which in the samples is the one that closes it.</summary>
sealed class BackCloses : Component
{
    protected override void OnEnable() => App.Back.Add(this, BackRanks.Notice, () =>
    {
        if (LudoMivelAAAMatchFlowSceneRuntime.FindPanel() is { Active: true }) return false;
        Node.GetBelow<Button>()?.OnSubmit();
        return true;
    });
}
