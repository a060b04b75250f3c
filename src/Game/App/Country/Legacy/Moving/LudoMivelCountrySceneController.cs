namespace LudoMivel.Game.Legacy.Runtime;

/// <summary>The same page under the name that the live controller now has; shown in "Legacy.Country.Runtime".</summary>
public sealed class LudoMivelCountrySceneController : LudoMivelCountrySplashVisualController;
