namespace LudoMivel.Game.Legacy;

/// <summary>Shown in "Legacy.ProfileSetup.Labelled".</summary>
public sealed class LudoWyvornProfileSetupButtonRelay() : OnboardingButtonRelay("ProfileSetupRelay", "OnClickContinue");
