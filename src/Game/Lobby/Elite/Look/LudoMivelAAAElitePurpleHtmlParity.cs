using static LudoMivel.Game.ElitePalette;
using static LudoMivel.Game.LudoMivelAAAElitePanelVisualUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>Elite's design: the entry panel in purple, with its own words, tiers and emblem.</summary>
public static class LudoMivelAAAElitePurpleHtmlParity
{
    public static readonly EntryPanelLook Look = new("Elite",
        Mode("Duel", "Premium 1v1 matches with higher entries and bigger prizes.",
            "2 Players", $"{MatchClocks.DuelMinutes} Mins", ElitePurpleMid, HeroFill, "#C69DFF", DuelAction),
        Mode("Arena", "Premium four-player battle with ranked placement rewards and a larger prize pool.",
            "4 Players", $"{MatchClocks.ArenaMinutes} Mins", ArenaAction.Hover, ArenaHeroFill, "#F59BEE", ArenaAction),
        DuelAction.Normal, Color.White)
    {
        Kicker = "PREMIUM DUEL & ARENA",
        Choose = "Choose elite entry",
        NoteName = "EliteEntryNote",
        Note = "Higher stakes unlock larger prize pools",
        CardNote = "Local equivalent",
        Slots =
        [
            (100, "ELITE I"), (250, "ELITE II"), (500, "ELITE III"), (1000, "MASTER"), (2500, "GRANDMASTER"),
            (5000, "CHAMPION"),
        ],
        Art = EnsureEliteEmblem,
        Dress = Colour,
    };

    /// <summary>By a tier's place, so that the names rise with the price in every currency.</summary>
    public static string TierName(int place) => Look.Slots[Math.Min(place, Look.Slots.Length - 1)].Tier;

    public static EntryModeLook ModeOf(bool duel) => duel ? Look.Duel : Look.Arena;

    /// <summary>Builds the panel while its scene is being built; afterwards it can only repair it.</summary>
    public static void Apply(Node? panel)
    {
        if (panel?.Name != "ElitePanel") return;
        if (App.IsRunning) RepairRuntimeLayout(panel);
        else new EntryPanelFrame(Look).Build(panel);
    }

    public static void RepairRuntimeLayout(Node? panel)
    {
        if (panel?.Name != "ElitePanel" || RespectAuthoredLayoutAtRuntime) return;
        FinalizeContentStackLayout(panel);
    }

    public static void FinalizeContentStackLayout(Node? panel)
    {
        FinalizeScrollStackOrder(panel);
        if (FindDeep(panel, "Content") is { } content) Layout.Rebuild(content.Box);
    }

    public static void FinalizeScrollStackOrder(Node? panel)
    {
        if (FindDeep(panel, "Content") is not { } content) return;
        var index = 0;
        foreach (var part in (string[])["ModeSwitcher", "DuelModeHero", "ArenaModeHero", "EntryCard", "StatusText"])
        {
            if (FindDeep(panel, Look[part]) is not { } section) continue;
            section.SetParent(content);
            section.SiblingIndex = index++;
        }
    }

    static EntryModeLook Mode(string name, string subtitle, string players, string minutes,
        Color accent, Color hero, string light, ActionColors action) =>
        new("Elite", name, $"Elite\n<color={light}>{name}</color>", subtitle, players, minutes, accent, hero,
            accent.WithAlpha(0.16f), Hex(light), Hex(light), White(0.035f), White(0.08f), action.Normal);

    static void EnsureEliteEmblem(Node tile, EntryModeLook mode)
    {
        var emblem = tile.RoundFace(Hex("#0C0C0C"), 69.75f).EnsureChild("EliteHeroEmblem")
            .RoundFace(mode.Accent, 51.75f).Edged(White(0.16f), 1.2f);
        emblem.Box.At(Anchor.Middle, Vector2.Zero, new(166.5f)).Turn = -7;
        emblem.EnsureFilled("EliteHeroEmblemGlyph", 13.5f, 13.5f, 13.5f, 13.5f).Lettered("VIP", 72, Color.White);
    }

    // Black words would vanish on the darker purples.
    static void Colour(Node card, bool duel)
    {
        EntryColorState state = duel
            ? card.GetOrAdd<LudoMivelAAAEliteDuelEntryColorStateV1>()
            : card.GetOrAdd<LudoMivelAAAEliteArenaEntryColorStateV1>();
        state.Colors = state.Colors with { LitFont = Color.White };
    }
}
