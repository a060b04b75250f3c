namespace LudoMivel.Game.Legacy;

/// <summary>Lets its button open the scripted chat; shown in "Legacy.Support.Scripted".</summary>
[Needs(typeof(Button))]
public sealed class LudoMivelSupportButtonOpener : Component
{
    [MayBeEmpty] public LudoMivelAISupportPanelController? panel;

    public void OpenSupport() => panel.OrNull()?.OpenPanel();

    protected override void OnWake() => Get<Button>()!.Calling(OpenSupport);
}
