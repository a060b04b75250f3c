/*
 * Adjusts the colours, sizes and spacing of a rewards panel that already exists. ApplyVisualPolish
 * is the entry and runs the steps in order, some from the shared YellowPolish through Look, which
 * holds this panel's part names, and some written here for parts that need their own treatment.
 * Parts are found by name, so renaming a node takes it out of its step.
 */
using static LudoMivel.Game.Legacy.YellowPolish;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives an authored rewards centre the yellow look. <see cref="RewardsCentre"/> replaced it; shown in
/// "Legacy.Rewards.Yellow".
/// </summary>
public static class LudoMivelAAARewardsCenterPanelAuthoredPolish
{
    const string Claim = "RewardsCenterClaimButton";

    /// <summary>
    /// The names here leave out the panel's prefix, unlike those passed straight to Maybe or
    /// MaybeBelow, which are written in full.
    /// </summary>
    static readonly YellowPolish Look = new("RewardsCenter", LeastAlpha: 0.5f)
    {
        Pages = ["Daily", "Missions", "History", "Milestone"],
        Heroes = ["Hero", "MissionsHero", "DailyPageHero", "HistoryHero", "MilestoneHero"],
        Stats =
        [
            "ReadyPill", "HeroStats", "ClaimableStat", "StreakStat", "EarnedStat", "DailyTodayStat", "DailyDay7Stat",
            "MilestoneProgressStat", "MilestoneRemainingStat",
        ],
        Pills = ["WeekPill", "WeekPillText", "ReadyPillText"],
        PillInk = Color.Hex("#604A00"),
        Rows =
        [
            "V3LaunchRow1", "V3LaunchRow2", "V3DailyActions", "V3HeroTop", "V3HeroStats", "V3DailyPageStats",
            "V3MilestoneStats",
        ],
    };

    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        PolishYellowHeroContrast(panel);
        PolishYellowCtaContrast(panel);
        Look.Headers(panel);
        Look.ActionRows(panel);
        AtLeastHigh(panel.MaybeBelow(Claim), 68);
        PolishListAndTabSpacing(panel);
        PolishNoteAndEmptyLike(panel);
        Look.ContentSpacing(panel);
        HideMisplacedWalletChrome(panel);
    }

    static void PolishYellowHeroContrast(Node panel)
    {
        Look.HeroContrast(panel);
        Title(panel.Maybe<Label>("RewardsCenterV3HeroTitle"));
        // Raises a faint pill to white at 0.42: one at 0.2 is changed, while one at 0.42 or above
        // keeps its own colour.
        if (panel.Maybe<Picture>("RewardsCenterV3WeekPill") is { Color.A: < 0.42f } pill)
            pill.Color = Color.White.WithAlpha(0.42f);
    }

    static void PolishYellowCtaContrast(Node panel)
    {
        // Gathers the claim buttons of the main page, the daily page and the missions, so that
        // they share one look.
        foreach (var button in panel.EachNamed(
            [Claim, .. Look.V3("DailyPageClaimButton", "MissionDailyClaimButton"), "RewardsCenterClaimRewardButton"]))
        {
            Look.Brand(button);
            // A button without a label of its own still gets the brand look, but no caption.
            if (button.OwnLabel is { } text) Caption(text, TextOnYellow);
        }
    }

    static void PolishListAndTabSpacing(Node panel)
    {
        foreach (var list in panel.EachNamed(Look.V3(
            "HistoryListCard", "DailyMissionsCard", "WeeklyMissionsCard", "MilestoneContentsCard", "LaunchSection")))
        {
            // Spacing is only widened: a column already wider than the scaled 9 keeps its own
            // value.
            if (list.Stacking() is { } column)
                column.Spacing = Math.Max(column.Spacing, LudoMivelAAARewardsCenterPanelLayoutUtility.Rf(9));
            Sizing<RowGroup>(list);
            foreach (var row in list.Children)
            {
                FromLeft(row);
                // With no flexible share, a row keeps its height instead of growing into spare
                // room in the list.
                row.Get<LayoutHint>()?.FlexibleHeight = 0;
            }
        }
    }

    static void PolishNoteAndEmptyLike(Node panel)
    {
        Wrapped(panel.Maybe<Label>("RewardsCenterV3NoteText"), EmptyMuted, overflow: null);
        // The subtitle is darkened when it counts as pale; a colour that is already readable by
        // that test stays.
        if (panel.Maybe<Label>("RewardsCenterV3HistorySubtitle") is { } text && IsPale(text.Color, 0.85f))
            text.Color = EmptyMuted;
    }
}
