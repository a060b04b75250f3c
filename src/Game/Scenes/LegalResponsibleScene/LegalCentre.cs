/*
 * Builds the legal centre inside a given panel and hands its parts to a LegalPrototypeView, which
 * does the work when something is tapped. Build adds the view first, since the other methods store
 * nodes, labels and buttons in its fields. Overview makes the searchable list of topics, Document
 * the card for one topic, and About the sheet on top.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of <see cref="LegalPrototypeView"/>.</summary>
static class LegalCentre
{
    public static void Build(Node panel, LudoMivelStandaloneHomePanelSceneController owner)
    {
        var view = panel.Add<LegalPrototypeView>(view => view.owner = owner);
        var page = panel.DesignPage();
        var body = page.PageBody("LegalScroll", bottom: 80);
        // PageBody returns the content, so the scroll view is looked up above it. The panel may
        // still be hidden at this point, hence the search through inactive nodes.
        view.scroll = body.GetAbove<ScrollView>(inactive: true)!;
        (view.title, view.subtitle) = page.PageHeader("LegalPanelBackButton", buttons: 1);
        page.HeaderAction("LegalAboutButton", Kind.Info).Calling(view.About);
        Overview(view, view.overview = body.Item("Overview").Column(14));
        Document(view, view.document = body.Item("Document").Column(12).Padded(22));
        // The button takes 20 + 48 = 68 from the foot of the page, and the body's bottom of 80
        // leaves 12 free above it.
        page.Footed("LegalSupportButton", 48, up: 20, sides: DesignWords.Margin).SlabButton("Contact support")
            .Calling(() => NativeSupportRoute.Open());
        About(view, view.modal = page.Filled("About"));
    }

    static void Overview(LegalPrototypeView view, Node overview)
    {
        overview.Item("Hero").HeroSlab("CLEAR AND FAIR", "Know where you stand",
            "The terms, policies and rules of LudoMivel, in one place.", "Brand/mivelThinking");
        view.query = overview.Item("LegalSearch").High(46).SearchInput("Search legal topics");
        view.query.Changed.Add(_ => view.Filter());
        // Index comes before GroupBy, so a topic keeps its position in LegalTopic.All, which is
        // what OpenTopic receives. With groups A, B, A the first group holds 0 and 2. The rows are
        // then stored as 0, 2, 1, so their order equals that of All only while topics of a group
        // stand together.
        foreach (var topics in LegalTopic.All.Index().GroupBy(topic => topic.Item.Group))
        {
            var group = overview.Item("Group").Column(9).Padded(top: 6);
            group.Prose("Heading", topics.Key, 15, Font.Bold, Gold);
            foreach (var (index, topic) in topics)
                view.rows.Add(group.Item("Topic_" + topic.PageId).LinkRow(topic.Icon, topic.Title, topic.Description)
                    .Calling(() => view.OpenTopic(index)).Node);
        }
        view.empty = overview.Item("Empty").High(80).Say("No topic matches your search.", 15, Font.Regular, Muted).Node;
    }

    /// <summary>
    /// The four texts start empty and are kept in the view's fields, so that one card can serve
    /// whichever topic is opened.
    /// </summary>
    static void Document(LegalPrototypeView view, Node card)
    {
        card.Slab(22);
        view.articleKicker = card.Prose("Kicker", "", 11, Font.Bold, Gold);
        view.articleTitle = card.Prose("ArticleTitle", "", 26, Font.Bold, White);
        view.articleIntro = card.Prose("Introduction", "", 16, Font.Regular, White);
        view.articleBody = card.Prose("Body", "", 14, Font.Regular, Muted);
        card.Item("Gap").High(2);
        view.published = card.Item("LegalPublishedButton").High(48).SlabButton("Read the full document", gold: true)
            .Calling(view.OpenPublished);
        view.responsible = card.Item("LegalResponsibleButton").High(48).SlabButton("Open Responsible Play", gold: true)
            .Calling(view.OpenResponsible);
    }

    static void About(LegalPrototypeView view, Node modal)
    {
        var sheet = modal.BottomSheet("AboutSheet", "Legal Center", view.CloseModal);
        sheet.Prose("AboutText", "Find LudoMivel’s terms, policies, rules and account information in one place.", 15,
            Font.Regular, Muted);
        sheet.Item("LegalGotItButton").High(48).SlabButton("Got it", gold: true).Calling(view.CloseModal);
    }
}
