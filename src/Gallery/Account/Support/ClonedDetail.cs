/*
 * Builds a ticket page with a head, a hero, a conversation and a reply form, and connects the rows
 * of the ticket list to it. Build puts the page under the root, but the page's component and an
 * Opener go on the root's parent, which must also carry the support backend binder by the time the
 * Opener runs. From then on each change of the backend's state wires the rows to open their
 * ticket.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;
using static LudoMivel.Game.Legacy.ClonedTicketPage;

namespace LudoMivel.Gallery;

/// <summary>The ticket page that began as a copy of the form, and a list whose rows lead to it.</summary>
static class ClonedDetail
{
    public static void Build(Node root)
    {
        var page = Page(Zoomed(root), "Page", "", Older + "BackButton");
        var head = page.Child("Head")!;
        // Page names this label Title; it is renamed to the name that the ticket form's header
        // uses.
        head.Child("Title")!.Name = SupportPages.Form + "HeaderTitleText";
        head.Topped(SupportPages.Form + "HeaderKicker", 20).Write("", 17, Font.Bold, Accent);
        head.Hung("SupportCenterV3TicketInfoButton", Anchor.Right, default, new(68))
            .Button(SurfaceLook.Navy, "i", "Label");
        var content = Scroll(page, Prefix + "Scroll");
        var hero = Card(content.Item(Older + "Hero"));
        Line(hero, "Kicker", size: 19).Color = Accent;
        Heading(hero, "Title");
        Line(hero, "Sub", size: 19);
        Form(content.Item(Older + "Form").High(900).Tint(Color.Black).Node.Filled("Inner").Column(10).Padded(18));

        var panel = root.Parent!;
        var cloned = panel.Add<LudoMivelSupportTicketDetailClonedPanelV21>();
        // The binder is looked up when Show runs and not during Build, so it may be added to the
        // panel later.
        panel.Add<Opener>(it => it.Show = _ =>
        {
            var backend = panel.Get<LudoMivelAAASupportPanelBackendBinder>()!;
            backend.StateChanged += () =>
            {
                // Goes through all tickets on each change, since rows can appear after the first
                // one. A row is found by its prefix and ticket id, and MaybeBelow allows for a
                // ticket that has no row. The loop variable is new on each pass, so every handler
                // keeps its own ticket.
                foreach (var ticket in backend.Tickets)
                    panel.MaybeBelow(TicketRows.Prefix + ticket.Id).Wire(() => cloned.Open(ticket.Id));
            };
        });
    }

    static void Form(Node form)
    {
        Field(Older + "SubjectInput", 52);
        Field(Older + "ReferenceInput", 52);
        Line(form, "SupportCenterV3CategoryLabel", "CATEGORY", 19);
        Tile(form.Item("SupportCenterV3CategoryRowA").High(52), "Payments");
        var list = Scroll(form, Prefix + "ConversationScroll").Padded(4).High(118);
        list.Name = Prefix + "ConversationList";
        foreach (var side in (string[])["User", "Support"])
        {
            // Hidden patterns for the two sides of the conversation. The user's has 60 free on the
            // left and so sits to the right; the support's is the mirror image.
            var bubble = list.Item(Prefix + side + "BubbleTemplate").Hidden().Column()
                .Padded(left: side == "User" ? 60 : 0, right: side == "User" ? 0 : 60)
                .Item("Bubble").Column(4).Padded(16).Tint(Color.Black, corner: 12).Node;
            foreach (var name in (string[])["Who", "Body", "Time"]) Line(bubble, name, size: name == "Body" ? 26 : 17);
        }
        Line(form, "SupportCenterV3FieldLabel_Message", "MESSAGE", 19);
        Field(Older + "ReplyInput", 90).ManyLines = true;
        Line(form, Prefix + "ReplyCounter", size: 17).Align = TextAlign.Right;
        Key(form, Older + "AttachButton", "ADD SCREENSHOT");
        Action(form, Older + "ReplyButton", "Submit ticket", SurfaceLook.GoldButton);

        InputField Field(string name, float height)
        {
            var input = Input(form.Item(name).FixedHeight(height), "");
            // The surface that comes with the input is destroyed at once, so that it is gone
            // before the flat tint takes its place. The input must then be pointed at that tint as
            // its target graphic.
            input.Get<ProfileCardSurface>()!.DestroyNow();
            input.TargetGraphic = input.Node.Tint(Color.Black, takesHits: true);
            return input;
        }
    }
}
