/*
 * Creates the nodes of the result stage in code and hands them over as a ResultStageLook. Build
 * lays a root over the panel and adds the view, whose set-up calls BuildLook; that makes the parts
 * with Card, Action, Draw, Write and BuildRow and gathers them in one object. Places and text
 * sizes within the safe area are left to the look, which sets them when it paints. The tree
 * matters to it all the same, because children are placed from their parent's corner.
 */
using static LudoMivel.Game.Legacy.ResultStageGraphic.Finish;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Builds the stage. Its look gives everything its place and size. <see cref="ResultPrototypeLayout"/> replaced it;
/// shown in "Legacy.ResultStage.DuelWin" and its like.
/// </summary>
public static class ResultStagePage
{
    /// <summary>
    /// MostRows limits the standings shown, as the look leaves out further ones. CellCount can't go
    /// below 3, since SetCells writes the cells 0 to 2.
    /// </summary>
    const int MostRows = 4, CellCount = 3;

    /// <summary>Lays the stage over a result panel, whose result it shows.</summary>
    public static ResultReferenceView Build(Node panel, LudoMivelAAAResultPanelController? source = null)
    {
        var root = panel.Filled("ResultStage");
        return root.Add<ResultReferenceView>(view =>
            (view.Source, view.Group, view.Look) = (source, root.Add<FadeGroup>(), BuildLook(root, view)));
    }

    static ResultStageLook BuildLook(Node root, ResultReferenceView view)
    {
        root.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true).KeepAspect = false;
        Draw(root, "Backdrop", Backdrop);
        // Background and backdrop hang on the root and fill the whole panel. What the look places
        // hangs on Safe or below it, since its grid is measured from that box.
        var safe = root.Filled("Safe");
        var fireworks = safe.Filled("Fireworks").Add<ResultColourFireworks>();
        var wordmark = safe.Filled("ApprovedWordmark");
        wordmark.Show("Brand/wordmark");
        var rule = Draw(safe, "KickerRule", HeaderRule);
        var (halo, plinth) = (Draw(safe, "Halo", Halo), Draw(safe, "Plinth", Plinth));
        // Takes two nodes: PlaceStage sizes the outer one through Hero.Node.Parent, and the
        // picture fits itself into it. Without the outer node the look would resize Safe itself.
        var hero = safe.Filled("ResultHeroBounds").Filled("Hero").Add<TexturePicture>(pose => pose.TakesHits = false);
        hero.Node.Add<KeepAspect>().Mode = AspectMode.FitInParent;

        var money = Card(safe, "MoneyCard", Color.Hex("#192F49"), Color.Hex("#081323"));
        // All three are built, and Paint leaves one of them active for each result.
        var (ranking, stats, detail) = (Card(safe, "RankingCard"), Card(safe, "StatsCard"), Card(safe, "DetailCard"));
        var (home, homeLabel) = Action(safe, "Home", SurfaceLook.Navy);
        var (primary, primaryLabel) = Action(safe, "Primary", SurfaceLook.Gold);
        Draw(primary.Node, "Sheen", Sheen);
        var (leaderboard, leaderboardLabel) = Action(safe, "Leaderboard", SurfaceLook.Navy);
        leaderboardLabel.Text = "Leaderboard";
        // The one button wired in this method; Home and Primary are only handed to the look.
        leaderboard.Clicked.AddInScene(view, nameof(view.ReturnToCup), true);

        // Status hangs on Safe and not on the money card, as the look puts it either over that
        // card or under the cup's cells. The labels of a card hang on the card and are hidden with
        // it.
        return new()
        {
            Safe = safe.Box,
            Fireworks = fireworks,
            Wordmark = wordmark.Box,
            KickerRule = rule,
            Kicker = Write(safe, "Kicker", Font.SemiBold),
            Title = Write(safe, "Title", Font.Bold),
            Subtitle = Write(safe, "Subtitle", Font.Regular, TextAlign.Top),
            Halo = halo,
            Plinth = plinth,
            Hero = hero,
            MoneyCard = money,
            MoneyTrim = Draw(money.Node, "Trim", RewardTrim),
            MoneyTitle = Write(money.Node, "Title", Font.SemiBold, TextAlign.Left),
            Money = Write(money.Node, "Money", Font.Bold),
            MoneyNote = Write(money.Node, "Note", Font.Regular),
            Status = Write(safe, "Status", Font.SemiBold),
            RankingCard = ranking.Box,
            RankingTitle = Write(ranking.Node, "Title", Font.SemiBold, TextAlign.Left, "FINAL SCORE"),
            Rows = [.. Enumerable.Range(1, MostRows).Select(i => BuildRow(ranking.Node, $"Row{i}"))],
            StatsCard = stats.Box,
            Cells = [.. Enumerable.Range(1, CellCount).Select(i => new ResultStageCell(
                Write(stats.Node, $"Label{i}", Font.Regular), Write(stats.Node, $"Value{i}", Font.Bold)))],
            DetailCard = detail.Box,
            DetailNote = Write(detail.Node, "Note", Font.Regular),
            Home = home,
            HomeLabel = homeLabel,
            Primary = primary,
            PrimaryLabel = primaryLabel,
            Leaderboard = leaderboard,
            LeaderboardLabel = leaderboardLabel,
        };
    }

    /// <summary>
    /// The parts hang on the row's face, so switching that node off hides the whole row.
    /// </summary>
    static ResultStageRow BuildRow(Node card, string name)
    {
        var face = card.Filled(name).Surface(SurfaceLook.Navy with { Radius = 18, Depth = 0.2f });
        var badge = Draw(face.Node, "Badge", Medal);
        var number = Write(face.Node, "Number", Font.Bold);
        var avatar = face.Node.Filled("Avatar").Surface(SurfaceLook.Navy with { Radius = 31 });
        var initial = Write(face.Node, "Initial", Font.Bold);
        // In two nodes like the hero: PlaceRow sizes ResultCountryFlag, and the flag fits itself
        // into that.
        var flag = face.Node.Filled("ResultCountryFlag").Filled("Flag").Add<TexturePicture>();
        flag.Node.Add<KeepAspect>().Mode = AspectMode.FitInParent;
        var player = Write(face.Node, "Name", Font.SemiBold, TextAlign.Left);
        // Stays on one line and, with the ellipsis set in Write, is cut at the end of its column.
        player.Wrap = false;
        var score = Write(face.Node, "Score", Font.Bold, TextAlign.Right);
        // A word in place of a score may reach into the name's column.
        (score.Wrap, score.Overflow) = (false, TextOverflow.Free);
        return new(face, badge, number, avatar, initial, flag, player, score);
    }

    /// <summary>
    /// The label hangs on the button's face, because Caption sizes it as a share of its parent.
    /// </summary>
    static (Button, Label) Action(Node safe, string name, SurfaceLook look)
    {
        var face = safe.Filled(name).Surface(look with { Depth = AppVisualPalette.ActionDepth }, takesHits: true);
        return (face.Node.Add<Button>(), Write(face.Node, "Label", Font.Bold));
    }

    static HomeReferenceSurface Card(Node safe, string name) =>
        Card(safe, name, AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom);

    static HomeReferenceSurface Card(Node safe, string name, Color top, Color bottom) =>
        safe.Filled(name).Surface(SurfaceLook.Navy with { Top = top, Bottom = bottom, Radius = 32 });

    static ResultStageGraphic Draw(Node parent, string name, ResultStageGraphic.Finish finish) =>
        parent.Filled(name).Add<ResultStageGraphic>(part => part.Shows = finish);

    static Label Write(Node parent, string name, Font font, TextAlign align = TextAlign.Center, string text = "")
    {
        // The size of 30 and the colour are only starting values: Style replaces both when the
        // look places the label. Markup is off, so a player's name is shown as plain text.
        var label = parent.Filled(name).Write(text, 30, font, AppVisualPalette.Text, align);
        (label.Wrap, label.Overflow, label.Markup) = (true, TextOverflow.Ellipsis, false);
        return label;
    }
}
