namespace LudoMivel.Game;

/// <summary>What lies behind the login screen.</summary>
public sealed class LoginPrototypeBackgroundGraphic() : PatternedNight(patternAlpha: 0.17f, middleGlow: 0.46667f);
