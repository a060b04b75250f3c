using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>An entry of the legal centre, and the key of its page on the legal site.</summary>
public sealed record LegalTopic(
    string Group, Kind Icon, string PageId, string Title, string Description, string Introduction)
{
    const string Terms = "Terms & privacy", Fair = "Playing fairly", Own = "Your account";

    public static readonly LegalTopic[] All =
    [
        new(Terms, Kind.Book, "terms", "Terms of Use", "Terms for using LudoMivel",
            "Understand the terms that apply when you use LudoMivel."),
        new(Terms, Kind.Shield, "privacy", "Privacy Policy", "How your information is handled",
            "Learn about information collection, use and privacy choices."),
        new(Fair, Kind.Clock, "responsible-play", "Responsible Play", "Limits, breaks and self-exclusion",
            "Find tools to manage how much and how long you play."),
        new(Fair, Kind.Dice, "game-rules", "Game Rules", "Rules for every game mode",
            "Review the rules that apply to your selected game mode."),
        new(Fair, Kind.Refund, "fair-play-refunds", "Fair Play & Refunds", "Integrity, disputes and refunds",
            "Find information about game integrity, disputed results and refunds."),
        new(Own, Kind.Person, "account-data", "Account & Data", "Privacy choices and account controls",
            "Explore account controls and information about your data."),
        new(Own, Kind.Globe, "eligibility", "Eligibility & disputes", "Availability and support information",
            "Review participation requirements and where to ask for help."),
    ];

    /// <summary>It leads to the controls themselves, not to a document.</summary>
    public bool IsResponsiblePlay => PageId == "responsible-play";
}
