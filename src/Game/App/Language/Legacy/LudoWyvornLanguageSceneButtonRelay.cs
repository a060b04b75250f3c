namespace LudoMivel.Game.Legacy;

/// <summary>Shown in "Legacy.Language.Labelled".</summary>
public sealed class LudoWyvornLanguageSceneButtonRelay()
    : OnboardingButtonRelay("LanguageSceneRelay", "OnClickLanguage");
