namespace LudoMivel.Game.Legacy;

/// <summary>Lets its button choose a topic in the scripted chat; shown in "Legacy.Support.Scripted".</summary>
[Needs(typeof(Button))]
public sealed class LudoMivelSupportTopicButton : Component
{
    [MayBeEmpty] public LudoMivelAISupportPanelController? panel;
    public string topic = "";

    public void ApplyTopic() => panel.OrNull()?.SetSupportTopic(topic);

    protected override void OnWake() => Get<Button>()!.Calling(ApplyTopic);
}
