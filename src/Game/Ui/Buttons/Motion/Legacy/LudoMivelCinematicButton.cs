namespace LudoMivel.Game.Legacy;

/// <summary>Dips a button when it is clicked, and may fade over to another scene.</summary>
public sealed class LudoMivelCinematicButton : ClickedMotion
{
    public bool PlayClickSound { get; set; } = true;
    public bool AnimatePress { get; set; } = true;
    public float PressedScale { get; set; } = 0.94f;
    public float AnimSeconds { get; set; } = 0.075f;
    public string LoadSceneOnClick { get; set; } = "";

    protected override void OnClicked()
    {
        if (AnimatePress) Scale.Dip(this, PressedScale, AnimSeconds);
        if (LudoMivelCinematicUIManager.Instance is not { } manager) return;
        if (PlayClickSound) manager.PlayClick();
        manager.LoadSceneCinematic(LoadSceneOnClick);
    }
}
