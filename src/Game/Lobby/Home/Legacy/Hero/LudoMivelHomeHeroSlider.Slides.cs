/*
 * Defines the slide record, its types and the four slides used when the slider's list is empty.
 * The type decides what a tap on the slide's button does and whether the title is built from the
 * online count.
 */
namespace LudoMivel.Game.Legacy;

// What a slide is, and the four that stand in for a scene's own.
public sealed partial class LudoMivelHomeHeroSlider
{
    /// <summary>
    /// Also the body of an online slide that brings no text of its own.
    /// </summary>
    const string WhoIsLive = "Players are live in Duel, Arena, Local Cup and Global Combat.";

    static readonly HeroSlide[] DefaultSlides =
    [
        new(SlideType.DailyReward, "DAILY BONUS", "Daily Reward", "Claim today’s bonus and keep your streak alive.",
            "CLAIM"),
        new(SlideType.Offers, "HOT OFFERS", "Offers", "Open MivelShop for coin packs, bonuses and special deals.",
            "OPEN SHOP"),
        new(SlideType.ReferAndEarn, "REFER", "Refer & Earn", "Invite friends to LudoMivel and earn rewards.", "SHARE"),
        new(SlideType.OnlineNow, "LIVE", "Online Now", WhoIsLive, "PLAY NOW"),
    ];

    /// <summary>
    /// Custom has no panel and no listeners, so tapping such a slide's button does nothing.
    /// </summary>
    public enum SlideType { DailyReward, Offers, ReferAndEarn, OnlineNow, Custom }

    public sealed record HeroSlide(
        SlideType Type = SlideType.Custom, string? Badge = null, string? Title = null, string? Body = null,
        string? CtaLabel = "OPEN", Sprite? Icon = null, Sprite? Background = null);
}
