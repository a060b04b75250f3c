/*
 * Offers the older legal centre and one scene for each older look of responsible play. The centre
 * is one hidden panel holding a list of topics; a topic with links also gets a hidden page of its
 * own inside that panel. Buttons and pages are only named here, by one scheme, and the controller
 * added at the end gets the finished tree.
 */
using Role = LudoMivel.Game.Legacy.LudoMivelLegalResponsibleButtonStateV1.Role;

namespace LudoMivel.Gallery;

/// <summary>The older legal centre, and the older pages of responsible play.</summary>
public static class LegalGallery
{
    public static readonly SceneEntry[] Entries =
    [
        // Home opens the support and the settings that its links lead to.
        RealHome.WithPanel("Legacy.Legal.V3", BuildV3),
        .. Enum.GetValues<OlderResponsiblePlay.Look>()
            .Select(look => new SceneEntry($"Legacy.Responsible.{look}", _ => OlderResponsiblePlay.Build(look))),
    ];

    // In the order of the topics; those with links have a page of their own.
    static readonly (string Name, (string Name, string Caption)[] Links)[] Topics =
    [
        ("Terms", []), ("Privacy", []), ("ResponsiblePlay", []),
        ("Rules", [("RulesTerms", "Terms of Use")]), ("FairPlay", [("FairPlayTerms", "Terms of Use")]),
        ("AccountData",
            [("AccountPrivacy", "Privacy Policy"), ("AccountSettings", "Settings"), ("AccountSupport", "Support")]),
        ("Eligibility", [("EligibilityResponsible", "Responsible Play")]),
    ];

    static Node BuildV3(Node layer)
    {
        var panel = layer.Filled("LegalPanel").Hidden();
        var list = Page(panel, "LegalV3OuterScroll", "Legal Center");
        // Names and texts are paired by position, and Zip stops at the shorter list without an
        // error. A topic inserted in only one of them would shift the texts of those after it.
        foreach (var ((name, links), topic) in Topics.Zip(LegalTopic.All))
        {
            Link(list, name, Role.Card, topic.Title).Paragraph("Description", topic.Description, 32);
            if (links.Length == 0) continue;
            // For Rules this gives the page LegalV3RulesPanel with LegalV3RulesTermsButton and
            // LegalV3RulesBackButton, beside the card LegalV3RulesButton in the list.
            var page = Page(panel.Filled($"LegalV3{name}Panel").Hidden(), "Scroll", topic.Title);
            page.Paragraph("Body", topic.Introduction, 40);
            foreach (var link in links) Link(page, link.Name, Role.PrimaryGold, link.Caption);
            Link(page, name + "Back", Role.Header, "Back");
        }
        Link(list, "Support", Role.PrimaryGold, "Contact support");
        return panel.Carrying<LudoMivelAAALegalCenterV3Controller>();
    }

    /// <summary>
    /// Paints the root and returns the scrolling column, so callers add content to the result and
    /// not to the root.
    /// </summary>
    static Node Page(Node root, string scroll, string title)
    {
        root.Tint(Color.Hex("#050505"), takesHits: true);
        var column = root.Filled(scroll).Scrolling(26).Padded(48, 48, 48, 110);
        column.Prose("Title", title, 64, Font.Bold, Color.Hex("#FFD400"));
        return column;
    }

    /// <summary>
    /// Wraps the name as LegalV3…Button, so callers pass only the middle. The role is set as the
    /// state component is added.
    /// </summary>
    static Node Link(Node column, string name, Role role, string caption)
    {
        var row = column.Item($"LegalV3{name}Button").Column(8).Padded(36);
        row.Tint(Color.Black, corner: 28);
        row.Carrying<Outline>().Tappable();
        row.Add<LudoMivelLegalResponsibleButtonStateV1>(state => state.role = role);
        row.Prose("Caption", caption, 42, Font.Bold, Color.White);
        return row.Carrying<LudoMivelLegalResponsibleMotionV1>();
    }
}
