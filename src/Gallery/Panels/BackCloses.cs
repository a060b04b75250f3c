namespace LudoMivel.Gallery;

/// <summary>Back presses the first button of a sheet, which in the samples is the one that closes it.</summary>
sealed class BackCloses : Component
{
    protected override void OnEnable() => App.Back.Add(this, BackRanks.Notice, () =>
    {
        Node.GetBelow<Button>()?.OnSubmit();
        return true;
    });
}
