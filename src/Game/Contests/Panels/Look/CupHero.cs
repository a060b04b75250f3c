/*
 * Builds the hero card of a contest's panel as one column: state and country, the terms, title and
 * emblem, three figures and the time. CupFrame calls RebuildHeroStack with the section's node, and
 * the two private methods fill the rows that need more work. Texts that depend on the event are
 * only named here, through the look, and start empty or with a dash. Both contests share this
 * code; apart from the look's colours and words they differ in the main row alone.
 */
using static LudoMivel.Game.CupLook;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;

namespace LudoMivel.Game;

/// <summary>
/// The card that presents the event: state and country, its terms, title and emblem, figures and time.
/// </summary>
sealed class CupHero(CupLook look)
{
    const string Subtitle =
        "Play a solo score-run, post your best result and climb the national leaderboard before the cup closes.";

    public void RebuildHeroStack(Node hero)
    {
        hero.RoundFace(look.Hero, 54).Edged(look.HeroEdge, 1.2f).EnsureColumn(24.75f, padding: new(34));
        var top = hero.Item(look["HeroTopRow"]).EnsureRow(22.5f);
        top.Item(look["StatePill"]).Capsule(look.Accent).Wide(380, 380, 0)
            .Filled(look["StatePillText"], 24, 0, 24).Lettered(look.Badge, 25, look.SoftAccent, spacing: 2.475f);
        // Takes all the spare width between two pills of fixed width, which pushes the country to
        // the right edge.
        top.Item("Gap").Share(width: 1);
        top.Item(look["CountryPill"]).Capsule(Color.White, 0.035f).Wide(270, 270, 0)
            .Filled(look["CountryPillText"], 24, 0, 24).Lettered(look.Country, 25, Soft);

        var terms = hero.Item(look["V5HeroPills"]).EnsureRow(18);
        EnsureMetaPill(terms, "Moves", look.Moves, GetLocalCupMovesIconSprite());
        EnsureMetaPill(terms, "Runs", "Attempts", GetLocalCupRunsIconSprite());
        EnsureMetaPill(terms, "Score", "Best Score", GetLocalCupBestScoreIconSprite());
        ConfigureHeroMainRow(hero.Item(look["HeroMainRow"]).EnsureRow(31.5f));

        var stats = hero.Item(look["V5HeroStats"]).EnsureRow(18);
        // The third argument is the name of the text that will hold the figure, not the figure
        // itself.
        stats.Stat(look["PrizePoolHeroStat"], "PRIZE POOL", look["PoolText"], look.SoftAccent);
        stats.Stat(look["EntryHeroStat"], "ENTRY FEE", look["EntryText"], Color.White);
        stats.Stat(look["JoinedHeroStat"], "JOINED", look["JoinedText"], Color.White);

        var time = hero.Item(look["EventMeta"]).FixedHeight(126).Glass().EnsureRow(27, padding: new(28, 25, 0, 0));
        var copy = time.Copy(look["EventMetaCopy"], 2);
        copy.Line(look["TimerLabelText"], "ENDS", 23, Muted);
        copy.Line(look["ScheduleText"], CupTexts.Missing, 30, Color.White);
        time.Item(look["TimerPill"]).Capsule(look.Accent).Wide(250, 250, 0)
            .Filled(look["TimerText"], 22, 0, 22).Lettered(CupTexts.Missing, 29, look.SoftAccent);
    }

    void EnsureMetaPill(Node row, string name, string text, Sprite icon)
    {
        // The name yields two node names: Moves gives HeroMetaMovesPill for the pill and
        // HeroMetaMoves for its text.
        var pill = row.Item(look[$"HeroMeta{name}Pill"]).Capsule(look.Accent, 0.05f).Share(width: 1)
            .EnsureRow(14, Alignment.Left, new(16, 20, 0, 0));
        // Insets of 6.75 leave the glyph 28.5 of the circle's 42.
        pill.Item(look["HeroMetaIcon"]).FixedSize(42, 42)
            .IconFace(GetAuthoredCircleSprite(), look.Accent.WithAlpha(0.16f))
            .Filled("IconGlyph", 6.75f, 6.75f, 6.75f, 6.75f).IconFace(icon, look.SoftAccent);
        pill.Line(look["HeroMeta" + name], text, 26, Soft).Node.Share(width: 1);
    }

    void ConfigureHeroMainRow(Node row)
    {
        var copy = row.Copy(look["HeroCopy"], 12);
        // The Local Cup's title starts empty and is set as bold prose; Global Combat's is known in
        // advance and needs one line.
        var title = look.IsLocal
            ? copy.Prose(look["TitleText"], look.Title, 72, Font.Bold, look.Accent)
            : copy.Line(look["TitleText"], look.Title, 72, look.Accent);
        (title.CharacterSpacing, title.LineSpacing) = (-1.2f, -12);
        // Repeats the 72 given to the title above, so a change of size has to be made in both
        // places.
        if (look.IsLocal) title.Node.Add<LudoMivelLocalCupTitleExactClassicMatchV1>().ExactClassicFontSize = 72;
        copy.Lines(look["SubtitleText"], look.IsLocal ? Subtitle : CombatCard.Invitation, 27, Soft);

        // The variable holds the inner square of 166.5, centred with 38.25 on each side, not the
        // frame of 243 around it.
        var badge = row.Item(look["HeroEmblem"]).FixedSize(243, 243).RoundFace(look.Emblem, 69.75f)
            .Centred(look["EmblemBadge"], 166.5f, 166.5f).RoundFace(look.Accent, 45);
        // Tilts the inner square alone; the frame stays level.
        badge.Box.Turn = -7;
        if (look.IsLocal) badge.Filled(look["EmblemGlyph"]).Lettered("🏆", 84, look.Ink);
        else badge.Filled(look["EmblemGlyph"], 36, 36, 36, 36).IconFace(GetGlobeIconSprite(), look.Ink);
    }
}
