/*
 * Builds a panel's dimmed backdrop and its SheetCard: a fixed head with a back button, then a
 * scrolling column of hero, pills, progress card, seats and protection note. Nothing is returned
 * or stored, so the node names are the contract: MatchflowPage looks up several of these labels
 * and the progress fill by name, and a rename here breaks that lookup. Build sets the order of the
 * column and hands each block to its own method. Rimmed, Labelled and Words are the shared
 * finishing steps, and they leave texts white and mostly empty.
 */
namespace LudoMivel.Game;

/// <summary>The parts that presenter and board write into, by name. The branding gives them their colours.</summary>
static class PurpleSheet
{
    static readonly Color Plain = Color.Hex("#17111D");

    public static void Build(Node panel, LudoMivelAAAMatchFlowPanelController controller)
    {
        // Takes hits, so touches beside the controls do not fall through to what is behind the
        // panel.
        panel.Filled("PanelDim").Tint(Color.Black, takesHits: true);
        var inner = panel.Filled("SheetCard").Tint(Color.Hex("#080808")).Node.Filled("Inner", 36, 24, 36, 40);
        // The kicker takes 44 and the title 64 below it, so the head ends at 108, level with the
        // back button. Side gaps of 140 keep both texts 32 clear of that button.
        inner.Topped("MatchFlowTopKickerBg", 44, sides: 140).Tint(Color.Clear).Node
            .Filled("MatchFlowTopKickerText").Words(28, TextAlign.Center);
        inner.Topped("MatchFlowTopTitleText", 64, down: 44, sides: 140).Words(46, TextAlign.Center);
        // The handler is registered by its method name; nameof makes the compiler catch a rename
        // of HandleBack.
        inner.Placed("MatchFlowBackButton", 0, 0, 108, 108).Button(SurfaceLook.NavyButton, "‹", size: 60)
            .Clicked.AddInScene(controller, nameof(controller.HandleBack));
        // Starts 32 below the 108 high head.
        inner.Filled("Scroll", top: 140).Scrolling(spacing: 24).Padded(4).With(content =>
        {
            // Rimmed has to come before Hero, whose first step fetches the Picture that Rimmed's
            // Tint puts on the node.
            Hero(content.Item("MatchFlowHero").High(380).Rimmed());
            var pills = content.Item("MatchFlowStatusPillsRow").High(72).Row(14);
            // Equal shares of the row's width. Just the last pill, index 3, starts with a word;
            // the other three start blank.
            for (var index = 0; index < 4; index++)
                pills.Item($"MatchFlowStatusPill_{index}").Share(width: 1).Labelled(26, index == 3 ? "Start" : "");
            Card(content.Item("MatchFlowCard").Column(18).Padded(28).Rimmed());
            // Three nested columns, of which the chain returns the innermost, so the rows below go
            // into MatchFlowSeatList.
            var list = content.Item("MatchFlowSeatSummary").Column().Carrying<LayoutHint>()
                .Item("MatchFlowSeatCard").Column().Carrying<LayoutHint>()
                .Item("MatchFlowSeatList").Column(14).Carrying<LayoutHint>();
            for (var index = 0; index < SheetSeat.Most; index++) Seat(list.Item($"MatchFlowSeatRow_{index}"));
            Protection(content.Item("MatchFlowProtection").High(150).Rimmed());
            content.Item("MatchFlowActions");
        });
    }

    static void Hero(Node hero)
    {
        // A sprite on the hero would count as its art, and keep the purple off.
        hero.Get<Picture>()!.Sprite = null;
        // The clip cuts the two corner glows back to the hero, since most of each lies outside it.
        hero.Filled("Inner").Clipped().Tint(Color.Clear).With(inner =>
        {
            Glow(inner, "ModeCornerGlow", Anchor.TopLeft);
            Glow(inner, "ModeCornerGlow (1)", Anchor.BottomRight);
        });
        // Stage, artwork and spinner share one centre line, 155 in from the right edge: 30 +
        // 250/2, 60 + 190/2 and 125 + 60/2. Changing a width means changing its offset as well.
        hero.Hung("HeroMivelStage", Anchor.Right, new(-30, 0), new(250)).Tint(Color.Clear, corner: 30).Node
            .Topped("Emoji", 44).Words(30, TextAlign.Center);
        hero.Hung("MatchFlowHeroArtwork", Anchor.Right, new(-60, -10), new(190)).Show("Brand/mivelThinking");
        hero.Hung("MatchFlowSpinner", Anchor.BottomRight, new(-125, 24), new(60, 8)).Tint(Plain).Node
            .Centred("Emoji", 120, 44, up: 24).Words(30, TextAlign.Center);
        // The right gap of 300 keeps the copy off the stage, which reaches 30 + 250 = 280 in from
        // that edge.
        hero.Filled("HeroCopy", 36, 70, 300, 30).Column(8).With(copy =>
        {
            copy.Item("HeroTop").High(52).Rimmed().Filled("HeroEyebrow", 20, 0, 20).Row(expand: true)
                .Item("MatchFlowHeroEyebrowText").Words(26);
            copy.Item("MatchFlowHeroTitleText").High(100).Words(80);
            copy.Item("MatchFlowHeroSubText").High(100).Words(28, TextAlign.TopLeft, Font.Regular);
        });
        // Hidden, but still needed: MatchflowPage takes this label as its PhaseSource.
        hero.Item("MatchFlowPhaseText").Hidden().Words(28);
        // The duel and arena prizes occupy the same strip, so they would print over each other if
        // both were showing text.
        hero.Footed("DuelMatchFlowPrizeText", 48, up: 20, sides: 36).Words(36);
        hero.Footed("ArenaMatchFlowPrizeText", 48, up: 20, sides: 36).Words(36);
        hero.Footed("ArenaMatchFlowSplitText", 48, up: 20, sides: 260).Words(28);
    }

    /// <summary>
    /// Anchor.Middle puts the circle's centre on the corner, so of its 700 by 700 just one quarter,
    /// 350 by 350, faces into the parent.
    /// </summary>
    static void Glow(Node parent, string name, Vector2 corner) =>
        parent.Hung(name, corner, Vector2.Zero, new(700), Anchor.Middle).Tint(Color.Clear).Sprite =
            LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();

    static void Card(Node card)
    {
        card.Item("FlowHead").High(60).Row(16).With(head =>
        {
            head.Item("MatchFlowTitleText").Share(width: 1).Words(36);
            head.Item("MatchFlowTimerPill").Wide(220).Rimmed().Filled("MatchFlowTimerPillText")
                .Words(26, TextAlign.Center);
        });
        card.Item("SpinnerRow").High(48).With(row =>
        {
            // The right inset of 120 leaves room for the 110 wide number with 10 to spare. The
            // row's 48 less 16 above and below gives a track 16 high, so a corner of 8 rounds its
            // ends fully.
            row.Filled("ProgressTrack", 0, 16, 120, 16).Tint(Plain, corner: 8).Node
                .Between("MatchFlowProgressFill", 0, 0, 0, 1).Tint(Plain, corner: 8);
            row.Hung("MatchFlowProgressNumText", Anchor.Right, Vector2.Zero, new(110, 48)).Words(30, TextAlign.Right);
        });
        card.Item("MatchFlowDynamicStatus").High(150).Rimmed().With(status =>
        {
            status.Placed("MatchFlowStatusNumberText", 20, 30, 90, 90).Words(60, TextAlign.Center);
            TwoLines(status, "StatusCopy", "MatchFlowStatusTitleText", "MatchFlowStatusDescText");
        });
    }

    /// <summary>
    /// The avatar is centred in the row, 19 + 84 + 19 = 122. The badge reaches 24 + 190 = 214 in
    /// from the right, so the texts stop at 230, leaving 16 between them.
    /// </summary>
    static void Seat(Node row)
    {
        row.High(122).Rimmed().Carrying<FadeGroup>();
        row.Placed("Avatar", 24, 19, 84, 84).Labelled(38);
        TwoLines(row, "SeatText", "SeatNameText", "SeatSubText", right: 230);
        row.Hung("SeatBadge", Anchor.Right, new(-24, 0), new(190, 56)).Labelled(26);
    }

    static void Protection(Node note)
    {
        // Centred in the 150 high note: 33 + 84 + 33.
        note.Placed("ProtectIcon", 24, 33, 84, 84).Labelled(38, LudoMivelAAAMatchFlowIcons.Check);
        TwoLines(note, "ProtectCopy", "MatchFlowProtectTitleText", "MatchFlowProtectTextText");
    }

    /// <summary>
    /// The left edge of 130 is fixed and clears the square that callers put there, which ends at
    /// 108 or 110. A caller with something on the right passes a larger right gap.
    /// </summary>
    static void TwoLines(Node parent, string name, string title, string text, float right = 24)
    {
        var copy = parent.Filled(name, 130, 10, right, 10).Column(2, Alignment.Left);
        copy.Item(title).High(44).Words(32);
        copy.Item(text).Words(26, TextAlign.TopLeft, Font.Regular);
    }

    /// <summary>
    /// The outline is present but clear, so a rim appears once something gives it a colour. Returns
    /// the node, so it can stand mid-chain.
    /// </summary>
    static Node Rimmed(this Node node) => node.Tint(Plain, corner: 28).Node.Add<Outline>(rim =>
        (rim.Color, rim.Distance) = (Color.Clear, new(2, -2))).Node;

    static void Labelled(this Node node, float size, string text = "") =>
        node.Rimmed().Filled("Label").Words(size, TextAlign.Center).Text = text;

    static Label Words(this Node node, float size, TextAlign align = TextAlign.Left, Font? font = null) =>
        node.Say("", size, font ?? Font.Bold, Color.White, align);
}
