/*
 * Recolours an authored sheet by looking its nodes up by name. Apply picks an accent for the step,
 * paints the two fixed tables, and then handles the parts that depend on something: the hero on
 * its art, the fill, status and pills on the step, the seats on their badge texts. As those texts
 * are read and not set here, Apply has to run again after they change. It keeps no state between
 * calls.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The purple of the match-flow scene's sheet. The step chooses the colours; all modes look alike.</summary>
public static class LudoMivelAAAMatchFlowModeBranding
{
    static readonly Color
        Text = Color.Hex("#FFF9FF"), Soft = Color.Hex("#BEB7C5"), HeroMagenta = Color.Hex("#E224CF"),
        Search = Color.Hex("#D62FD8"), Found = Color.Hex("#AA52FF"), Sync = Color.Hex("#7658FF"),
        Ready = Color.Hex("#37D886"), ReadyFill = Color.Hex("#0E593A"), ReadyText = Color.Hex("#D7FFEA"),
        FutureFill = Color.Hex("#2A0D3D"), OpponentBorder = Color.Hex("#68368E");

    /// <summary>
    /// Each name has to equal that of a node below the panel for its colours to land.
    /// </summary>
    static readonly (string Name, Color Fill, Color? Outline)[] Faces =
    [
        ("SheetCard", Color.Hex("#080808"), null),
        ("PanelDim", Color.Black.WithAlpha(0.9f), null),
        ("MatchFlowTopKickerBg", Color.Clear, null),
        ("ProgressTrack", Color.Hex("#4B0E63"), null),
        ("MatchFlowTimerPill", Color.Hex("#D92BD1"), Color.Hex("#FF6AF0")),
        ("MatchFlowProtection", Color.Hex("#130B1C"), OpponentBorder.WithAlpha(0.58f)),
        ("ProtectIcon", HeroMagenta.WithAlpha(0.16f), null),
    ];

    /// <summary>
    /// Only the middle of each node's name: "Title" stands for "MatchFlowTitleText".
    /// </summary>
    static readonly (Color Ink, string[] Names)[] Inks =
    [
        (Color.Hex("#FFD83D"), ["TopKicker"]),
        (Text, ["TopTitle", "Title", "HeroTitle", "ProgressNum", "StatusNumber", "StatusTitle", "ProtectTitle"]),
        (Soft, ["HeroSub", "StatusDesc", "ProtectText"]),
        (Color.White, ["TimerPill"]),
    ];

    public static void Apply(Node? panel, FlowMode mode, int step)
    {
        if (panel == null || !LudoMivelAAAMatchFlowSceneRuntime.IsScenePanel(panel)) return;
        // No step is out of range: 0 and below look like step 1, and anything above 3 gets the
        // ready green.
        var accent = step switch { <= 1 => Search, 2 => Found, 3 => Sync, _ => Ready };
        foreach (var (name, fill, outline) in Faces) panel.MaybeBelow(name).Paint(fill, outline);
        foreach (var (ink, names) in Inks)
            foreach (var name in names) panel.MaybeBelow($"MatchFlow{name}Text").Ink(ink);
        if (panel.MaybeBelow("MatchFlowHero") is { } hero) UseAuthoredHero(panel, hero);
        panel.MaybeBelow("MatchFlowProgressFill").Paint(accent);
        panel.MaybeBelow("MatchFlowDynamicStatus").Paint(FutureFill.WithAlpha(0.94f), accent.WithAlpha(0.72f));
        ApplyPills(panel, step, accent);
        // Index 0 is the local player, in the same order in which the roster shows its seats.
        foreach (var (index, seat) in SheetSeat.Of(panel)) ApplySeatColors(seat, isLocal: index == 0);
    }

    static void UseAuthoredHero(Node panel, Node hero)
    {
        // A sprite on the hero itself counts as finished art. The hero is then tinted white, which
        // leaves the art's colours as they are, and the drawn layers above it are made clear.
        var hasArt = hero.Get<Picture>()?.Sprite != null;
        // With art, the "Inner" layer turns transparent; without it, the layer gets its own colour
        // at alpha 0.44.
        Color Layer(Color color, float alpha) => hasArt ? Color.Clear : color.WithAlpha(alpha);
        hero.Paint(hasArt ? Color.White : Color.Hex("#7316D8"), Color.Hex("#D72BFF").WithAlpha(0.94f));
        // The separate artwork stands in only when the hero has no sprite, so two pictures do not
        // lie on each other.
        hero.MaybeChild("MatchFlowHeroArtwork")?.Active = !hasArt;
        hero.MaybeChild("MatchFlowHeroArtwork").Paint(Color.White);
        hero.MaybeChild("Inner").Paint(Layer(Color.Hex("#4A08A5"), 0.44f));
        hero.MaybeBelow("ModeCornerGlow").Paint(Layer(Color.Hex("#4715FF"), 0.25f));
        hero.MaybeBelow("ModeCornerGlow (1)").Paint(Layer(HeroMagenta, 0.34f));
        panel.MaybeBelow("HeroTop").Paint(Color.Hex("#2B0D45"), Color.Hex("#A92CFF").WithAlpha(0.82f));
        panel.MaybeBelow("HeroMivelStage").Paint(Color.Hex("#F05AE9").WithAlpha(0.18f));
        hero.MaybeBelow("MatchFlowSpinner").Paint(Color.White);
    }

    static void ApplyPills(Node panel, int step, Color accent)
    {
        // Steps count from 1 but the pills' names from 0. At step 2, pill 0 is done and green,
        // pill 1 has the accent, and pills 2 and 3 are still to come. A step of 5 leaves all four
        // green.
        for (var number = 1; number <= 4; number++)
        {
            var pill = panel.MaybeBelow($"MatchFlowStatusPill_{number - 1}");
            if (number == step) pill.Paint(accent, accent.Blend(Color.White, 0.3f), Color.White);
            else if (number < step) pill.Paint(ReadyFill, Ready, ReadyText);
            else pill.Paint(FutureFill, Color.Hex("#5E2381"), Text);
        }
    }

    static void ApplySeatColors(SheetSeat seat, bool isLocal)
    {
        // The fill is the same for each row; only the outline, gold against purple, marks the
        // local player.
        seat.Row.Paint(Color.Hex("#0E0E10"),
            isLocal ? Color.Hex("#FFD43B").WithAlpha(0.82f) : OpponentBorder.WithAlpha(0.68f));
        seat.Name.Ink(Text);
        seat.Subtitle.Ink(Soft);
        seat.Avatar.Paint(Color.Hex("#C62FD8"), label: Color.White);
        var badge = seat.BadgeText.Reads;
        // The order matters: "synced" also holds "sync", so testing for "sync" first would give a
        // finished seat the colours of one still syncing. A badge such as "Joined" matches neither
        // and gets the last colours.
        if (badge.HoldsAny("ready", "synced")) seat.Badge.Paint(ReadyFill, Ready, ReadyText);
        else if (badge.HoldsAny("sync")) seat.Badge.Paint(Color.Hex("#35216F"), Sync, Color.White);
        else seat.Badge.Paint(Color.Hex("#7414C9"), Color.Hex("#A72BFF"), Color.Hex("#FFED3D"));
    }
}
