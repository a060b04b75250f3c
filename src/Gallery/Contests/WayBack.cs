namespace LudoMivel.Gallery;

/// <summary>Does for a panel without a home what home does with Back.</summary>
sealed class WayBack : Component
{
    protected override void OnEnable() => App.Back.Add(this, BackRanks.HomePanel, Leave);

    protected override void OnStart() => Node.ButtonAt(Node.Name + "BackButton").Wire(() => Leave());

    bool Leave()
    {
        if (Get<ILudoMivelAAAPanelBackHandler>()?.TryHandleBack() != true
            && Get<LudoMivelAAAPlayFreeAcademyV3Controller>()?.TryHandleBack() != true) Node.Active = false;
        return true;
    }
}
