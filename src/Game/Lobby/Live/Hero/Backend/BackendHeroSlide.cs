namespace LudoMivel.Game;

/// <summary>A slide as the backend would have it; enough to tell the Local Cup's.</summary>
public sealed record BackendHeroSlide : CupPrizeLabels
{
    public string? key, badge, eyebrow, title, target, primary_action;
}
