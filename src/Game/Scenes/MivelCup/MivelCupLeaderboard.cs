/*
 * Builds the cup's leaderboard as a hidden page over the cup's own page: head, actions and foot
 * that stay put, and a scrolling middle with hero, own position and rankings. Build makes the
 * cover and the MivelCupLeaderboardLayout first, since the later steps draw with that layout's
 * Page and fill its scroll content. Handles go either to the view or to the layout, and both must
 * be filled before the page is used. Frame adds the fixed parts, while Row is handed over as a
 * factory for ranking lines.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The MivelCup's leaderboard: a page over the cup's.</summary>
static class MivelCupLeaderboard
{
    public static void Build(MivelCupReferenceView view)
    {
        view.leaderPopup = view.Node.Filled("MivelCupLeaderPopup");
        var safe = MivelCupPopups.Cover(view.leaderPopup, out var background);
        // The layout is also stored as view.resultLeaderboard, so view and builder work on the
        // same object.
        var look = view.resultLeaderboard = view.leaderPopup.Add<MivelCupLeaderboardLayout>();
        (look.safe, look.background, look.scroll) = (safe.Box, background, MivelCupPopups.Scroll(safe.Item("List")));
        // Depends on the assignment just before it: the content belongs to the scroll view set
        // there.
        var (page, content) = (look.Page, look.scroll.Content!.Node);
        Frame(look, view, safe);

        // The fixed part is stacked by hand: hero 9 to 179, personal card 194 to 272, section 295
        // to 312. Making one taller means moving those after it. Rows and Note get no position
        // here.
        var hero = page.Face(page.Placed(content, "Hero", 20, 9, 390, 170), radius: 22).Node;
        look.eyebrow = page.Text(hero, "Eyebrow", new(19, 15, 352, 16), 11, 700, Gold);
        look.title = page.Text(hero, "Heading", new(19, 33, 352, 32), 24, 700, White);
        look.description = page.Text(hero, "Description", new(19, 67, 352, 38), 13, 400, Muted, TextAlign.TopLeft);
        // Two tabs of 172 with 8 between them fill the 352 exactly.
        var tabs = page.Placed(hero, "Modes", 19, 112, 352, 38);
        look.live = page.Button(page.Placed(tabs, "LeadersLive", 0, 0, 172, 38), "Live", 13);
        look.previous = page.Button(page.Placed(tabs, "LeadersPrevious", 180, 0, 172, 38), "Previous", 13);
        look.live.Calling(view.SelectLeaderboardLive);
        look.previous.Calling(view.SelectLeaderboardPrevious);

        var personal = page.Face(page.Placed(content, "Personal", 20, 194, 390, 78)).Node;
        view.leaderMyRank = page.Text(personal, "MyRank", new(12, 19, 66, 40), 24, 700, Gold, TextAlign.Center);
        page.Text(personal, "Caption", new(88, 18, 190, 22), 15, 600, White).Text = "Your position";
        look.personalHint = page.Text(personal, "Hint", new(88, 41, 190, 18), 12, 400, Muted);
        view.leaderMyScore = page.Text(personal, "MyScore", new(283, 19, 90, 40), 22, 700, White, TextAlign.Right);
        // The card above says the same in three texts.
        view.leaderPersonal = page.Write(personal.Filled("Summary").Hidden(), 12, 400, White);

        // The section is 17 high but its texts are taller, which is why their tops are negative:
        // the heading covers -3 to 19 and the status -1 to 18, both roughly centred on the
        // section.
        var section = page.Placed(content, "Section", 22, 295, 386, 17);
        page.Text(section, "Heading", new(0, -3, 120, 22), 16, 700, White).Text = "Rankings";
        view.leaderStatus = page.Text(section, "Status", new(120, -1, 266, 19), 11, 400, Muted, TextAlign.Right);
        var list = page.Face(content.Item("Rows")).Node;
        // No rows are made here. The callback turns a name into a new item under the same list and
        // builds the line in it.
        view.leaderboardRows = new(list, name => Row(list.Item(name)));
        look.note = content.Item("Note").Box;
        page.Placed(look.note.Node, "Icon", 0, 1, 15, 15).Sign(LegalPrototypeIcon.Kind.Info);
        look.noteText = page.Write(look.note.Node.Item("Text"), 12, 400, Muted, TextAlign.TopLeft);
    }

    /// <summary>
    /// Across the head, back covers 20 to 64, the title 72 to 358 and support 366 to 410, so the
    /// title is centred on 215, the middle of a 430 wide page.
    /// </summary>
    static void Frame(MivelCupLeaderboardLayout look, MivelCupReferenceView view, Node safe)
    {
        var (page, header, actions, footer) = (look.Page, safe.Item("Head"), safe.Item("Actions"), safe.Item("Foot"));
        (look.header, look.actions, look.footer) = (header.Box, actions.Box, footer.Box);
        page.Text(header, "Title", new(72, 24, 286, 44), 22, 700, White, TextAlign.Center).Text = "Leaderboard";
        Icon("LeadersBack", 20, LegalPrototypeIcon.Kind.Back).Calling(view.CloseLeaderboardPresentation);
        Icon("LeadersSupport", 366, LegalPrototypeIcon.Kind.Support).Calling(view.OpenLeaderboardSupport);
        view.leaderRefresh = page.Button(page.Placed(actions, "LeadersRefresh", 20, 10, 150, 48), "Refresh", 14);
        // Joins the same popupCloses list as the close buttons of the other pop-ups and gets no
        // handler here, whereas LeadersBack is wired directly. The list must exist before this
        // runs.
        view.popupCloses.Add(
            page.Button(page.Placed(actions, "LeadersClose", 180, 10, 230, 48), "Back to the cup", 15, gold: true));
        page.Text(footer, "Line", new(20, 0, 390, 32), 11, 400, Muted.WithAlpha(0.6f), TextAlign.Center).Text =
            "18+ · Play responsibly";

        // Insets of 11 on each side of a 44 square button leave a 22 square sign in its middle.
        Button Icon(string name, float x, LegalPrototypeIcon.Kind kind)
        {
            var node = page.Placed(header, name, x, 24, 44, 44);
            page.Filled(node, "Icon", 11, 11, 11, 11).Sign(kind);
            return page.IconButton(node);
        }
    }

    static CupPopupPage.Row Row(Node node)
    {
        var row = new CupPopupPage.Row(node.Box, Text(node, "Rank", TextAlign.Center),
            Text(node, "Name", TextAlign.Left), Text(node, "Country", TextAlign.Left),
            Text(node, "Score", TextAlign.Right));
        // Bounds are fractions of the row: 8% of its width and the middle 30% of its height, so
        // the flag scales with the row.
        node.Between(MivelCupCountryFlags.FlagName, 0.66f, 0.35f, 0.74f, 0.65f).Filled("Flag").Add<TexturePicture>();
        // Neither flag nor avatar is passed to the Row above. They can be found by the shared name
        // constants, so use those and not literals.
        var avatar = node.Item(MivelCupLeaderboardLayout.AvatarName);
        avatar.Slab().PrototypeCssRadius = 17;
        Text(avatar, "Initial", TextAlign.Center).Verbatim = true;
        return row;

        static Label Text(Node parent, string name, TextAlign align)
        {
            // Markup is off so that a player's name containing tags is shown letter for letter; a
            // long one is cut with an ellipsis.
            var text = parent.Filled(name).Write("", 30, Font.Bold, White, align);
            (text.Markup, text.Overflow) = (false, TextOverflow.Ellipsis);
            return text;
        }
    }
}
