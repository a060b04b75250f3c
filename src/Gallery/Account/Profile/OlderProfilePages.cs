/*
 * Makes two older profile pages by letting LudoMivelAAAProfileV3UiBuilder build its whole page and
 * then cutting it down. Page does the shared part: it removes the spare nodes, puts new faces on
 * the cards and attaches the presentation and the controller. Anchored only adds a title to that,
 * while Polished also moves the rows into the scroll and hands the parts to the presentation for
 * its overview and edit sheet. Parts are found by name through Part, so the builder must have run
 * first.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The profile before its prototype: the page that is built in code, cut down and on navy faces.</summary>
static class OlderProfilePages
{
    public static Node Anchored(Node canvas)
    {
        var panel = Page(canvas);
        panel.Part("IdentityCard").Item("Title").Write("Account", 29, Font.Bold, Text, TextAlign.Left);
        return panel;
    }

    public static Node Polished(Node canvas)
    {
        var panel = Page(canvas);
        var (look, scroll) = (panel.Get<ProfileScenePresentation>()!, panel.Part("Scroll").Get<ScrollView>()!);
        var content = scroll.Content!.Node.PinnedAt(0, 0, 1, 1);
        // Copied to an array because the next line moves these children out of the card while
        // going through them.
        var rows = panel.Part("IdentityCard").Children.ToArray();
        foreach (var row in rows) row.SetParent(content);
        // The hero comes first with 450, and each row follows with 190. A row's pill is its last
        // child, which holds because Faced moves the face it adds to the front. A pill counts as
        // an action only when it has a button.
        look.polishedOverview = new(panel.Part("MainScreen").Box, scroll)
        {
            Rows = [(panel.Part("Hero").Box, 450), .. rows.Select(row => (row.Box, 190f))],
            Buttons = [Key(panel, "Back"), Key(panel, "Share"), Key(panel, "Edit", gold: true)],
            Pills = [.. rows.Select(row => row.Children.Last()).Select(pill =>
                new PolishedProfileOverview.Pill(pill.Get<Picture>(), Faced(pill), pill.FirstText!,
                    IsAction: pill.Get<Button>() is not null))],
        };
        look.polishedEdit = Edit(panel.Part("EditSheet"));
        return panel;
    }

    static Node Page(Node canvas)
    {
        var panel = canvas.Filled("ProfilePanel").Hidden();
        LudoMivelAAAProfileV3UiBuilder.Build(panel);
        panel.Part("Root").Get<Picture>()!.Color = Color.Clear;
        var (hero, identity) = (panel.Part("Hero"), panel.Part("IdentityCard"));
        // The nodes are gathered before any is destroyed, so the searches run on the whole tree.
        // Of the hero's siblings only the identity card is kept.
        Node[] spare =
        [
            .. hero.Parent!.Children.Except([hero, identity]), panel.Part("TopGlow"),
            .. panel.AllNamed("HeroShine", "HeroPaleOverlay"), .. identity.AllNamed("Divider"),
        ];
        // This comes before the faces are added, so that a divider lying directly in the card is
        // gone and is not given one.
        foreach (var node in spare) node.DestroyNow();
        // The card's own picture is turned off, since each of its children gets a face instead.
        identity.Get<Picture>()!.Enabled = false;
        foreach (var card in identity.Children.Concat(panel.Part("HeroStats").Children).Append(hero).ToArray())
            Faced(card);
        foreach (var text in panel.Part("HeroCopy").AllBelow<Label>(inactive: true)) text.Color = Text;
        panel.Part("Scroll").Box.Stretch();
        // The scroll now fills its parent, so the header is moved last to stay in front.
        panel.Part("Header").MoveLast();

        var look = panel.Add<ProfileScenePresentation>(added => added.prototypeMatch = false);
        look.Status = panel.Part("MainScreen").Topped("ProfileOverviewFooter", 44, down: 8)
            .Say("", 28, Font.SemiBold, GoldRim);
        var controller = panel.Add<LudoMivelAAAProfilePanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        return panel;
    }

    static PolishedProfileEdit Edit(Node sheet)
    {
        // The children are copied before the safe root is added; otherwise the root would be in
        // the list and be moved into itself.
        var parts = sheet.Children.ToArray();
        var safe = sheet.Filled("ProfileEditSafeRoot");
        foreach (var part in parts) part.SetParent(safe);
        var (scroll, photo, details) =
            (sheet.Part("EditScroll").Get<ScrollView>()!, sheet.Part("EditAvatarCard"), sheet.Part("EditCard"));
        scroll.Box.Stretch(32, 0, 32, 252);
        scroll.Content!.Node.PinnedAt(0, 1, 1, 0).Hide("ProfileV3ProtectionNote");
        // Shares are x, y, width and height. The picture takes 0 to 0.32 across, and the text
        // column 0.34 to 0.96. Going up, the note ends at 0.26, the button runs from 0.28 to 0.64
        // and the title from 0.66 to 0.91, so they do not overlap.
        photo.PinnedAt(0, 0, 1, 1).Child("Title")!.AtShares(0.34f, 0.66f, 0.62f, 0.25f);
        photo.Part("EditAvatarPreviewRow").AtShares(0, 0, 0.32f, 1);
        photo.Part("EditPickPhotoButton").AtShares(0.34f, 0.28f, 0.62f, 0.36f);
        photo.Part("EditAvatarNote").AtShares(0.34f, 0.04f, 0.62f, 0.22f);
        photo.Part("EditAvatarGradient").DestroyNow();
        // Moved first so that the plate lies behind the picture in that row.
        photo.Part("EditAvatarPreviewRow").Centred("Plate", 252, 252).Tint(NavyBottom, corner: 14).Node.MoveFirst();
        Faced(photo);
        Faced(details);
        return new(sheet, safe.Box, scroll, photo.Box, details.Box)
        {
            Initial = photo.Part("EditAvatarEmoji").FirstText,
            AvatarMask = photo.GetBelow<ClipShape>(inactive: true),
            Buttons = [Key(sheet, "EditBack"), Key(sheet, "EditPickPhoto"), Key(sheet, "EditSave", gold: true)],
        };
    }

    /// <summary>
    /// Adds the shared prefix, so "Hero" finds ProfileV3Hero. The result is taken as present, so a
    /// wrong name fails at the caller.
    /// </summary>
    static Node Part(this Node root, string name) => root.FindBelow("ProfileV3" + name)!;

    /// <summary>
    /// "EditBack" leads to ProfileV3EditBackButton, which must carry a Button.
    /// </summary>
    static PolishedButton Key(Node root, string name, bool gold = false)
    {
        var key = root.Part(name + "Button");
        return new(key.Get<Button>()!, Faced(key), key.FirstText, gold);
    }

    /// <summary>
    /// Puts a drawn face behind the node's contents. The old picture is made transparent and not
    /// removed, so the pills can still refer to it, and an outline is turned off if there is one.
    /// The face takes no hits, so it does not catch presses meant for the node.
    /// </summary>
    static ProfileCardSurface Faced(Node node)
    {
        if (node.Get<Picture>() is { } picture) picture.Color = picture.Color.WithAlpha(0);
        node.Get<Outline>()?.Enabled = false;
        var face = node.Filled("Face").Loose().Add<ProfileCardSurface>(added => added.TakesHits = false);
        face.Node.MoveFirst();
        return face;
    }
}
