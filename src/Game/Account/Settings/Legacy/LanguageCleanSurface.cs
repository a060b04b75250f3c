namespace LudoMivel.Game.Legacy;

/// <summary>The card of <see cref="LanguageSettingsCleanView"/>.</summary>
public sealed class LanguageCleanSurface : SettingsPageSurface
{
    protected override (float Radius, float Depth) Relief => (27, 0.55f);
}
