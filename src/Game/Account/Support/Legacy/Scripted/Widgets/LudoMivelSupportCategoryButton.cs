namespace LudoMivel.Game.Legacy;

/// <summary>Lets its button choose a category in the scripted chat; shown in "Legacy.Support.Scripted".</summary>
[Needs(typeof(Button))]
public sealed class LudoMivelSupportCategoryButton : Component
{
    [MayBeEmpty] public LudoMivelAISupportPanelController? panel;
    public string category = "General";

    public void ApplyCategory() => panel.OrNull()?.SetCategory(category);

    protected override void OnWake() => Get<Button>()!.Calling(ApplyCategory);
}
