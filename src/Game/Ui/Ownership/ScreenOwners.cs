using System.Runtime.CompilerServices;
using static LudoMivel.Game.ScreenKind;

namespace LudoMivel.Game;

/// <summary>Which screen owns an object. A screen joins by a component that is an <see cref="IScreenOwner"/>.</summary>
public static class ScreenOwners
{
    static readonly ScreenKind[]
        OwnButtons =
        [
            Result, CupLeaderboard, Support, MatchFlow, Settings, CupWinner, Login, Splash, ProfileSetup, Language,
            Page, Contest,
        ],
        OwnLayout = [.. OwnButtons, SettingsFullPage, Money, GameMode, Home, Refer, Activity];

    static readonly ConditionalWeakTable<Node, OwnersAbove> Known = [];

    static readonly ScreenKind[][] Doers = Array.ConvertAll(Enum.GetValues<Styling>(), styling => styling switch
    {
        Styling.Metrics => OwnLayout,
        Styling.Header => [.. OwnLayout, Country, Profile, Legal],
        Styling.Font => [.. OwnLayout, Country, Profile],
        Styling.ButtonEffect => [.. OwnLayout, Profile, Polished],
        Styling.ActionCaption => [WalletPicker, Page, Login, Home, Contest, Activity],
        Styling.Scrolling => [.. OwnButtons, SettingsFullPage],
        _ => OwnButtons,
    });

    /// <summary>Whether a screen at or above an object does this itself.</summary>
    public static bool Owns(Node? node, Styling styling) => node != null && Above(node).Own(styling);

    /// <summary>The nearest screen of a kind at or above an object, inactive ones included.</summary>
    public static IScreenOwner? Of(Node? node, ScreenKind screen) => node == null ? null : Above(node).Of(screen);

    internal static OwnersAbove Above(Node node) => Known.GetValue(node, static node => new(node));

    internal static bool Does(ScreenKind screen, Styling styling) => Array.IndexOf(Doers[(int)styling], screen) >= 0;
}
