/*
 * Builds the cup's hidden page under a layer. The MivelCupReferenceView comes first, then a
 * GameModePage frame that supplies the common parts; Build adds tabs, buttons and cards and stores
 * in the view whatever has to be filled or pressed later. The same pieces are gathered in a
 * CupForm, which frame.Around turns into the prototype for CupLobbyPresentation. The pop-ups are
 * made while the form is filled and the leaderboard after it, all under the same root. Steps that
 * read a view field must come after the one that sets it.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The MivelCup's page, which waits in home.</summary>
static class MivelCupScreen
{
    public static void Build(Node layer)
    {
        var root = layer.Filled("MivelCupScreen").Hidden().Whooshing();
        var view = root.Add<MivelCupReferenceView>();
        // Takes the root, so it has to follow the root's creation; all later cards and buttons
        // come from this frame.
        var frame = new GameModePage(root, "Mivel Cup", "Play your best. Climb the rankings.");
        (view.title, view.close, view.message, view.primary) = (frame.Title, frame.Back, frame.Note, frame.Action);
        // The button's label is kept apart from the button so that its wording can be changed
        // later.
        view.primaryLabel = frame.Action.Node.GetBelow<Label>(inactive: true)!;
        frame.Info.Calling(view.OpenRulesFromPrototype);

        var (bar, section) = (frame.Content.Item("MivelCupTabs"), frame.Section("MivelCupSection", ""));
        view.liveTab = frame.Page.Button(bar.Item("MivelCupLive"), "Live", 13);
        view.upcomingTab = frame.Page.Button(bar.Item("MivelCupUpcoming"), "Upcoming", 13);
        view.resultsTab = frame.Page.Button(bar.Item("MivelCupResults"), "Results", 13);
        // Also passed to the form as Extra, so it has to be set before the form is built.
        view.balance = frame.Text(frame.Content.Item("MivelCupBalance"), "", 13, 600, Muted, TextAlign.Center);
        view.leaderButton = frame.Page.Button(frame.Content.Item("MivelCupLeaders"), "Leaderboard", 15);
        view.prizeButton = frame.Page.Button(frame.Content.Item("MivelCupTiers"), "Prize tiers", 15);
        view.rulesButton = frame.RulesCard("How to play", "Rules, scoring and prizes");
        view.refresh = frame.Page.Button(frame.Content.Item("MivelCupRefresh"), "Refresh", 13);
        // A second button next to view.primary in the form: it goes in as ResultsAction, the other
        // as Primary.
        view.prototypeResults = frame.Page.Button(
            frame.Page.Placed(frame.Dock, "MivelCupStandings", 20, 10, 390, 50), "View leaderboard", 16, gold: true);
        // Both cards are made before the form because EventCard writes into the two of them, while
        // the form also needs their boxes.
        var (body, podium) = (frame.Card("MivelCupEvent"), frame.Card("MivelCupPodium"));
        // Members are set in written order, and here it counts: Hero fills view.summary, which
        // Pool reads directly after. With Pool first, it would take the field before the label
        // exists.
        var form = new CupForm
        {
            Hero = Hero(frame, view).Box,
            Pool = view.summary,
            TabBar = bar.Box,
            Tabs = [view.liveTab, view.upcomingTab, view.resultsTab],
            EntrySection = section.Row.Box,
            SectionTitle = section.Title,
            SectionHint = section.Hint,
            Body = body.Box,
            Card = EventCard(frame, view, body, podium),
            Podium = podium.Box,
            Extra = view.balance.Box,
            Details = Prizes(frame, view).Box,
            Rules = view.rulesButton.Box,
            Leaderboard = view.leaderButton,
            Prizes = view.prizeButton,
            Refresh = view.refresh,
            Primary = view.primary,
            ResultsAction = view.prototypeResults,
            Pages = [MivelCupPopups.Tiers(frame, view), MivelCupPopups.Rules(frame, view)],
            Confirmation = MivelCupPopups.Confirmation(frame, view),
        };
        // Comes after the form, so the leaderboard's cover is added to the root later than the
        // page and the other pop-ups.
        MivelCupLeaderboard.Build(view);
        // Comes last because it needs the filled view and the finished form.
        root.Add<CupLobbyPresentation>(look =>
            (look.view, look.subtitle, look.Prototype) = (view, frame.Subtitle, frame.Around(form)));
    }

    /// <summary>
    /// Returns the card, but also sets view.statusLabel and view.summary. The pool shows a dash
    /// until an amount is written.
    /// </summary>
    static Node Hero(GameModePage frame, MivelCupReferenceView view)
    {
        var hero = frame.Card("PrizePool");
        frame.Art(hero, "Modes/mivelCup");
        view.statusLabel = frame.Text(frame.Page.Placed(hero, "Stage", 18, 16, 130, 18), "", 11, 700, Gold);
        Centred("Caption", 150, 18, "PRIZE POOL", 12, 700, Muted);
        view.summary = Centred("Pool", 168, 44, "—", 34, 700, Gold);
        Centred("Line", 216, 22, "One worldwide leaderboard", 13, 400, Muted);
        return hero;

        // An inset of 20 and a width of 350 centre the line on 195, the middle of a 390 wide card.
        Label Centred(string name, float y, float height, string text, float size, int weight, Color color) =>
            frame.Text(frame.Page.Placed(hero, name, 20, y, 350, height), text, size, weight, color, TextAlign.Center);
    }

    /// <summary>
    /// Fills two cards, the event's facts and figures in body and the three leading places in
    /// podium, and returns their labels together.
    /// </summary>
    static CupEventCard EventCard(GameModePage frame, MivelCupReferenceView view, Node body, Node podium)
    {
        // These labels are kept in variables of the view first because they are needed twice,
        // there and in the returned card. Fact places by row number, so calling rows 0 and 2
        // before 1 and 3 does not change what is seen.
        var badge = frame.Page.Placed(body, "Badge", 268, 17, 105, 26);
        (view.entryNote, view.schedule) = (Fact(0, "Entry"), Fact(2, "Schedule"));
        (view.rank, view.bestScore, view.attempts) =
            (Figure(0, "Your rank"), Figure(1, "Best score"), Figure(2, "Attempts left"));
        // Step runs for places 0 to 2 and puts its line at 20 + 55 * place, so at 20, 75 and 130.
        // Its tuple gives name, score, rank, which is not the order from left to right: rank
        // starts at 17, name at 60, score at 290.
        return new(Text(body, "Heading", new(17, 16, 240, 28), 19, 700, White),
            Text(body, "Description", new(17, 47, 356, 22), 13, 400, Muted),
            frame.Text(frame.Page.Filled(badge, "Word"), "", 11, 700, Gold, TextAlign.Center),
            frame.Page.Face(badge, radius: 13), view.entryNote, Fact(1, "Status"), view.schedule, Fact(3, "Prize pool"),
            [.. Enumerable.Range(0, 3).Select(Step)])
        { OwnFigures = [view.rank, view.bestScore, view.attempts] };

        // Rows are 31 apart from 82: row 3 starts at 82 + 93 = 175 and ends at 199, 15 above the
        // figures at 214. A fifth row would run into them.
        Label Fact(int row, string caption)
        {
            Text(body, "Caption", new(17, 82 + 31 * row, 100, 24), 13, 400, Muted).Text = caption;
            return Text(body, "Value", new(117, 82 + 31 * row, 256, 24), 13, 600, White, TextAlign.Right);
        }

        // Tiles of 114 at steps of 121 leave gaps of 7. Place 2 starts at 17 + 242 = 259 and ends
        // at 373, again 17 from the edge of a 390 wide card.
        Label Figure(int place, string caption)
        {
            var tile = frame.Page.Face(frame.Page.Placed(body, "Figure", 17 + 121 * place, 214, 114, 70), 13).Node;
            Text(tile, "Caption", new(4, 42, 106, 18), 11, 400, Muted, TextAlign.Center).Text = caption;
            return Text(tile, "Value", new(4, 12, 106, 28), 18, 700, Gold, TextAlign.Center);
        }

        (Label, Label, Label) Step(int place) =>
            (Text(podium, "Name", new(60, 20 + 55 * place, 220, 40), 15, 600, White),
                Text(podium, "Score", new(290, 20 + 55 * place, 83, 40), 17, 700, White, TextAlign.Right),
                Text(podium, "Rank", new(17, 20 + 55 * place, 36, 40), 17, 700, Gold));

        // The Vector4 holds left, top, width and height. No wording is taken, so callers set Text
        // themselves or leave it for later.
        Label Text(Node parent, string name, Vector4 at, float size, int weight, Color color,
            TextAlign align = TextAlign.Left) =>
            frame.Page.Text(parent, name, at, size, weight, color, align);
    }

    static Node Prizes(GameModePage frame, MivelCupReferenceView view)
    {
        var card = frame.Card("MivelCupPrizes");
        frame.Text(frame.Page.Placed(card, "Caption", 17, 8, 150, 62), "Prizes", 15, 600, White);
        // Starts empty; the right edge, 170 + 203 = 373, lines up with the values in the event
        // card.
        view.prizes = frame.Text(frame.Page.Placed(card, "List", 170, 8, 203, 62), "", 13, 600, Gold, TextAlign.Right);
        return card;
    }
}
