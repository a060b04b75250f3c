namespace LudoMivel.Game;

/// <summary>What one slide of the hero says, and where its two buttons lead (see <see cref="LobbyActions"/>).</summary>
public readonly record struct HeroSlide(
    string eyebrow, string title, string subtitle, string primary, string secondary, string primaryAction,
    string secondaryAction, string[]? stats = null, bool playFreeGradient = false, bool eliteGradient = false);
