/*
 * Fills the cards under a contest's hero, each method working on a node that its caller has made.
 * Part names mostly go through look, and values start empty or as a placeholder until they are
 * written by name. A local contest gets two extras: Progress at the end of the status section and
 * Sponsor at the end of the event card. The shared pieces, such as Stat, Track and Glass, come
 * from CupWords.
 */
using static LudoMivel.Game.CupLook;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>
/// The cards under the hero: where the player stands, the event's details, what the player can pay with.
/// </summary>
sealed class CupSections(CupLook look)
{
    /// <summary>
    /// The three cards share the row's width equally. Stat takes two names, one for the card and
    /// one for the value in it, and it is the second that a score must be written to.
    /// </summary>
    public void RebuildStatusSection(Node section)
    {
        section.EnsureColumn(18).SectionHead(look["V5StatusSection"], "Your cup status", look.Standing.Line);
        var row = section.Item(look["V5StatusRow"]).EnsureRow(18);
        row.Stat(look["BestScoreCard"], "BEST SCORE", look["BestScoreText"], look.SoftAccent);
        row.Stat(look["AttemptsCard"], "ATTEMPTS LEFT", look["AttemptsRemainingText"], Color.White);
        row.Stat(look["RankCard"], "CURRENT RANK", look["RankText"], Color.White);
        var note = section.Item(look["AttemptNote"]).RoundFace(White(0.03f), 31.5f)
            .EnsureRow(22.5f, padding: new(28, 28, 22, 22));
        // The note takes the width that the pill, held at 200, leaves over.
        note.Lines(look["PlayerStatusSubText"], look.Standing.Note, 26, Soft).Node.Share(width: 1);
        note.Line(look["AttemptPillText"], "", 26, look.SoftAccent, TextAlign.Right).Node.Wide(200, 200, 0);
        if (look.IsLocal) Progress(section.Item("CupProgressBox"));
    }

    public void EventCard(Node card)
    {
        card.Glass().EnsureColumn(18, padding: new(32));
        var top = card.Item("Top").EnsureRow(22.5f);
        // Markup is off so that an event's name containing tags is shown letter by letter and not
        // read as formatting.
        top.Line(look["EventTitleText"], look.Kind.Name, 34, Color.White).Node.Share(width: 1)
            .Get<Label>()!.Markup = false;
        // Capsule sets a height of 66, so FixedSize has to come after it for the 76 to hold.
        var pill = top.Item(look["EventSeasonPill"]).Capsule(look.Accent).FixedSize(290, 76).Pressable();
        pill.Hung("Icon", Anchor.Left, new(22, 0), new(36)).Sign(LegalPrototypeIcon.Kind.Clock).Color = look.SoftAccent;
        // The icon spans 22 to 58 from the left, so the text starts at 66 to stay clear of it.
        pill.Filled(look["EventSeasonText"], 66, 0, 22).Lettered("CURRENT EVENT", 25, look.SoftAccent);
        card.Lines(look["EventDescriptionText"], "", 27, Soft);
        var figures = card.Item("Figures").EnsureRow(18);
        figures.Stat(look["FirstPrizeStat"], "FIRST PRIZE", look["FirstPrizeText"], look.SoftAccent);
        figures.Stat(look["CapacityStat"], "PARTICIPANTS", look["CapacityText"], Color.White);
        card.Item("ParticipantTrack").Track(look["ParticipantProgressFill"], look.Accent);
        card.Item(look["V5EventLeaderboardButton"]).FixedHeight(92)
            .FilledButton("View Leaderboard", look.Emblem, look.SoftAccent);
        if (look.IsLocal) Sponsor(card.Item("CupSponsorRow").EnsureRow(22.5f));
    }

    /// <summary>
    /// Purse's Text and Button are names that go through look to become node names; its Caption and
    /// Action are shown as they are.
    /// </summary>
    public void Purse(Node strip)
    {
        var copy = strip.FixedHeight(150).Glass().EnsureRow(22.5f, padding: new(32, 28, 0, 0)).Copy("Copy", 0);
        copy.Line("Caption", look.Purse.Caption, 23, Muted, spacing: 2.475f);
        copy.Line(look[look.Purse.Text], CupTexts.Missing, 40, Color.White);
        strip.Item(look[look.Purse.Button]).FixedSize(300, 92)
            .FilledButton(look.Purse.Action, look.Emblem, look.SoftAccent);
    }

    void Sponsor(Node row)
    {
        // The trophy is a child of the logo's node, so it lies over the tinted square and vanishes
        // if that node is hidden.
        row.Item("CupSponsorLogoImage").FixedSize(84, 84).Tint(White(0.12f)).Node
            .Filled("CupSponsorLogoFallbackText").Lettered("🏆", 44, Color.White);
        var copy = row.Copy("Copy", 0);
        copy.Line("Kicker", "", 22, look.SoftAccent, spacing: 2.475f).Markup = false;
        copy.Lines("CupSponsorNameText", "", 30, Color.White);
        copy.Lines("CupSponsorTagText", "", 24, Muted);
    }

    /// <summary>
    /// A box that opens and closes: a toggle row with a short summary, and a body with the details.
    /// It is clipped so that the body does not show outside the box while closed.
    /// </summary>
    void Progress(Node box)
    {
        box.Glass().Blocking().Clipped().EnsureColumn(0)
            .Add<LudoMivelLocalCupProgressDropdownV3>(box => (box.OpenBodyHeight, box.Margin) = (270, CupFrame.Beneath));
        var toggle = box.Item("CupProgressToggle").FixedHeight(108).RoundFace(Color.Clear).Pressable()
            .EnsureRow(18, padding: new(28, 20, 0, 0));
        toggle.Line("Title", "Your progress", 30, Color.White).Node.Share(width: 1);
        toggle.Line("CupProgressSummaryBest", "", 28, look.SoftAccent, TextAlign.Right).Node.Wide(140, 140, 0);
        toggle.Line("CupProgressSummaryRank", "", 28, Soft, TextAlign.Right).Node.Wide(190, 190, 0);
        // The turn is set on the inner icon, which leaves the turn of CupProgressChevron itself
        // untouched.
        toggle.Item("CupProgressChevron").FixedSize(56, 56).Centred("Icon", 44, 44).With(icon => icon.Box.Turn = -90)
            .Sign(LegalPrototypeIcon.Kind.Chevron).Color = Soft;

        // The height of 270 equals OpenBodyHeight above, and the two must change together. The
        // content needs about 150 + 16 + 35 + 16 + 18 = 235 of it. The variable holds Inner, not
        // CupProgressBody.
        var body = box.Item("CupProgressBody").Carrying<FadeGroup>().Topped("Inner", 270, sides: 28).EnsureColumn(16);
        var figures = body.Item("Figures").EnsureRow(18);
        figures.Stat("Best", "BEST SCORE", "CupProgressBestValue", look.SoftAccent);
        figures.Stat("Rank", "CURRENT RANK", "CupProgressRankValue", Color.White);
        var attempts = body.Item("Attempts").EnsureRow(18);
        attempts.Line("CupProgressAttemptsLabel", "", 26, Soft).Node.Share(width: 1);
        attempts.Line("CupProgressJoinedText", "", 26, look.SoftAccent, TextAlign.Right).Node.Wide(200, 200, 0);
        // Builds a single pip. It shares the row's width, so copies placed beside it would divide
        // the row evenly.
        body.Item("CupProgressPips").EnsureRow(9).Item("CupProgressPipTemplate").FixedHeight(18).Share(width: 1)
            .Tint(Muted, corner: 9);
    }
}
