/*
 * Builds a contest's panel as a list of named steps, which CupLook.Apply runs in order.
 * StylePanelBackground lays the card, the scroll and its column; the next steps fill one section
 * each through Section; then come the dock, the header, the final order and the overlays. The
 * steps share no stored nodes: Inner and Content look theirs up by name at each use, so the names
 * tie the steps together. Dress gives each button the state and motion components of its kind of
 * contest.
 */
using static LudoMivel.Game.CupLook;
using static LudoMivel.Game.CupMotion;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>
/// A contest's panel from back to front: the sections that scroll, the action dock, the header. What an older panel has
/// of it is found and built anew.
/// </summary>
sealed class CupFrame(CupLook look, Node panel)
{
    /// <summary>So much of the list's lower edge lies beneath the dock, with a gap above it.</summary>
    public const int Beneath = Dock + 36;

    /// <summary>A row that grows under the pointer keeps its edges in the room beside it.</summary>
    const int Side = 36, Room = 8;

    /// <summary>
    /// Heights of the header band and of the dock. Beneath adds 36 to the dock's 198, so the column
    /// ends with 234 of padding and its last section can be scrolled clear of the dock.
    /// </summary>
    const int Band = 240, Dock = 198;
    const string Settlement =
        "Your best valid score counts. Final local cash rewards are credited only after event settlement.";

    /// <summary>
    /// Name becomes part of the node's name and Text is what the player reads, so the tab named
    /// Ended is labelled Results.
    /// </summary>
    static readonly (string Name, string Text)[] Tabs =
        [("Live", "Live"), ("Upcoming", "Upcoming"), ("Ended", "Results")];

    readonly CupSections sections = new(look);
    readonly CupOverlays overlays = new(look);

    /// <summary>
    /// The background must come first, as it sets up the column that the sections go into, and the
    /// ordering must follow the sections, as it sorts and hides what they made. Section is called
    /// inside the lambdas, so a failure to find or renew a node belongs to its own step.
    /// </summary>
    public (string Name, Action Run)[] Steps =>
    [
        ("StylePanelBackground", StylePanelBackground),
        ("EnsureEventSwitcher", () => EnsureEventSwitcher(Section("EventSwitcher"))),
        ("RebuildHeroStack", () => new CupHero(look).RebuildHeroStack(Section("ModeHero"))),
        ("RebuildStatusSection", () => sections.RebuildStatusSection(Section("V5StatusSection"))),
        ("RebuildPanelActionList", () => RebuildPanelActionList(Section("V5PanelLaunchRow"))),
        ("SettlementNote", () => Section("V5SettlementNote").EnsureColumn(0, padding: new(8, 8, 0, 0))
            .Lines(look["SettlementNoteText"], Settlement, 26, Muted)),
        ("EventCard", () => sections.EventCard(Section("EventBlock"))),
        ("Purse", () => sections.Purse(Section("Purse"))),
        ("EnsureCtaDockStructure", EnsureCtaDockStructure),
        ("PolishTopbar", PolishTopbar),
        ("FinalizeScrollStackOrder", FinalizeScrollStackOrder),
        .. overlays.Steps(panel),
    ];

    string Panel => look.Kind.Panel;

    string Spacer => look.Kind.Family + "V5HeaderSpacer";

    Node Inner => panel.EnsureFilled("SheetCard").EnsureFilled("Inner");

    /// <summary>
    /// An older panel's Content is used again where there is one; otherwise the scroll is set up
    /// here.
    /// </summary>
    Node Content => Inner.EnsureChild("Scroll").MaybeBelow("Content") ?? Inner.EnsureChild("Scroll").Scrolling();

    Node Section(string part) => Content.Renew(panel, look[part]);

    void StylePanelBackground()
    {
        panel.GetOrAdd<CupScreenOwner>();
        panel.EnsureChild(look.Kind.Family + "V5Root");
        panel.EnsureFilled("SheetCard").Bare().Tint(Night, takesHits: true);
        Inner.GetOrAdd<SafeAreaFitter>();
        // The scroll is inset by 28 and its column padded by 8, so sections still stand 36 from
        // the edge while a growing row has 8 to spare before it is clipped.
        Inner.EnsureFilled("Scroll", Side - Room, 0, Side - Room);
        // The spacer is 216 high and the gap after it 29.25, so the first section starts at
        // 245.25, just below the header band's 234.
        Content.EnsureColumn(29.25f, padding: new(Room, Room, 0, Beneath)).Renew(panel, Spacer)
            .FixedHeight(Band - 24);
    }

    /// <summary>The sections stand in their order; whatever else scrolled here is of an older design.</summary>
    public void FinalizeScrollStackOrder()
    {
        // A new section has to be named here as well as in Steps, or ShowOnly hides it. This local
        // hides the field of the same name.
        string[] sections =
        [
            Spacer, look["EventSwitcher"], look["ModeHero"], look["V5StatusSection"], look["V5PanelLaunchRow"],
            look["V5SettlementNote"], look["EventBlock"], look["Purse"],
        ];
        // Each one found goes to the end in turn, which leaves them in the array's order; a
        // missing one is skipped.
        foreach (var section in sections) Content.MaybeChild(section)?.MoveLast();
        Content.ShowOnly(sections);
        Inner.ShowOnly("Scroll", "PanelFooter", "HeaderBand", Panel + "Chrome");
    }

    void PolishTopbar()
    {
        // The band takes hits, so that a press on it does not reach a row that has scrolled
        // beneath.
        Inner.Renew(panel, "HeaderBand").AcrossTop(Band - 6).Tint(Night, takesHits: true);
        var header = Inner.Renew(panel, Panel + "Chrome").AcrossTop(121.5f, 100, 36).Filled(Panel + "Header")
            .EnsureRow(18);
        StyleHeaderGlassShell(header, "Back").Filled("Label").Lettered("‹", 56, Color.White);

        // As wide as the refresh button, so that the title stands in the middle.
        header.Item("HeaderBalance").FixedSize(99, 1);
        var titles = header.Item(Panel + "HeaderTitleWrap").Wide(0, 180, 1)
            .EnsureColumn(4, Alignment.Center, padding: new(18, 18, 0, 0));
        var title = titles.Line(Panel + "HeaderTitleText", look.Title, 42, Color.White, TextAlign.Center);
        (title.Markup, title.Wrap) = (false, true);
        titles.Line(Panel + "HeaderKicker", look.Kicker, 23, Muted, TextAlign.Center, 3.6f);
        StyleHeaderGlassShell(header, "Refresh").Centred("Icon", 52, 52)
            .Sign(LegalPrototypeIcon.Kind.Refresh).Color = Color.White;
        StyleHeaderGlassShell(header, "History").Centred(Panel + "HistoryButtonIcon", 50, 50)
            .IconFace(GetHistoryIconSprite(), Color.White);
    }

    /// <summary>
    /// Returns the button itself, so that the caller can put a glyph or an icon into it.
    /// </summary>
    Node StyleHeaderGlassShell(Node header, string role) =>
        Dress(header.Item($"{Panel}{role}Button").FixedSize(99, 99).Glass(31.5f).Pressable(), MotionRole.Header);

    void EnsureEventSwitcher(Node row)
    {
        // Padding of 11 above and below leaves 90.5 of the 112.5, enough for tabs 90 high.
        row.FixedHeight(112.5f).RoundFace(White(0.03f), 36).Edged(White(0.065f)).EnsureRow(13.5f, padding: new(11));
        foreach (var (name, text) in Tabs)
        {
            // Live is drawn as the chosen tab from the start; the others have a clear face and
            // soft text.
            var tab = row.Item(look["EventTab" + name]).FixedHeight(90).Share(width: 1)
                .RoundFace(name == "Live" ? look.Accent : Color.Clear, 27).Pressable();
            tab.Filled("Label", 14, 0, 14).Lettered(text, 31, name == "Live" ? look.Ink : Soft);
            Dress(tab, MotionRole.Tab);
        }
    }

    void RebuildPanelActionList(Node list)
    {
        list.EnsureColumn(18)
            .SectionHead(look[$"V5{look.Kind.Prefix}Info"], look.Information.Title, look.Information.Line);
        foreach (var (name, glyph, title, line) in look.Rows)
        {
            // The padding of 25 above and below leaves 103 of the 153 for an icon of 94.5.
            var row = list.Item(look[$"V5{name}Button"]).FixedHeight(153).RoundFace(Card, 36).Edged(White(0.075f))
                .Pressable().EnsureRow(24.75f, padding: new(27, 16, 25, 25));
            row.Item(look["PanelActionIcon"]).FixedSize(94.5f, 94.5f).RoundFace(look.Accent, 31.5f)
                .Filled(look["PanelActionIconGlyph"]).Lettered(glyph, 44, look.Ink);
            var copy = row.Copy(look["PanelActionCopy"]);
            copy.Line(look["PanelActionTitle"], title, 33, Color.White);
            copy.Line(look["PanelActionSub"], line, 26, Muted).Font = Font.Regular;
            row.Item(look["PanelActionArrow"]).FixedSize(63, 72).Lettered("›", 56, look.SoftAccent);
            Dress(row, MotionRole.Row);
        }
    }

    void EnsureCtaDockStructure()
    {
        // Out of an older footer, which is emptied.
        var button = Inner.Adopt(panel, look["MainButton"]);
        // The button was moved to Inner first, because renewing the footer would otherwise clear
        // it away with the old content. It is then placed in the new footer, and the lines below
        // go on styling the same node through the variable. Insets of 31.5 leave it 135 of the
        // dock's 198.
        Inner.Renew(panel, "PanelFooter").AcrossFoot(Dock).Tint(Night, takesHits: true).Node
            .Renew(panel, look["MainButton"]).Box.Stretch(36, 31.5f, 36, 31.5f);
        var row = button.RoundFace(look.Accent, 40.5f).Pressable().Filled(look["CtaContent"], 33.75f, 0, 33.75f)
            .EnsureRow(22.5f);
        row.Item(look["MainButtonIconHost"]).FixedSize(69.75f, 69.75f).RoundFace(look.Ink.WithAlpha(0.11f), 22.5f)
            .Filled(look["MainButtonIcon"], 15.75f, 15.75f, 15.75f, 15.75f).IconFace(GetPlayIconSprite(), look.Ink);
        var copy = row.Copy(look["CtaCopy"], 0);
        copy.Line(look["MainButtonText"], "Loading...", 36, look.Ink);
        copy.Line(look["MainButtonSubText"], "Entry pending · Best score counts", 26, look.Ink.WithAlpha(0.72f));

        // The arrow sways about a place of its own, which the row must not move.
        row.Item(look["CtaArrow"]).FixedSize(40.5f, 72).Filled(look["MainButtonArrow"]).Lettered("›", 56, look.Ink);
        // Cannot be pressed while it still reads Loading; whoever fills in the real caption has to
        // enable it.
        Dress(button, MotionRole.PrimaryCta).Get<Button>()!.Interactable = false;
    }

    /// <summary>
    /// Roles are treated differently by kind: a header button of the Local Cup gets motion alone,
    /// while in Global Combat it gets the button state too. Both kinds give tabs a tab state of
    /// their own.
    /// </summary>
    Node Dress(Node button, MotionRole role)
    {
        if (look.IsLocal)
        {
            if (role == MotionRole.Tab) button.Add<LudoMivelLocalCupExactPrototypeTabStateV2>();
            else if (role != MotionRole.Header) button.Add<LudoMivelLocalCupExactPrototypeButtonStateV2>().Role = role;
            return button.Add<LudoMivelLocalCupInteractiveMotionV1>(motion => motion.Role = role).Node;
        }

        // The classes' own blue would be a second accent beside the panel's cyan.
        var cyan = new PointerColors(CupColors.Of("#39C9FF", "#041017", "#61EAFF"),
            CupColors.Of("#88E7FF", "#041017", "#8EF2FF"),
            CupColors.Of("#137FE6", "#EAFBFF", "#20DDF2"));
        // Only the three given colour sets are replaced on a button; its Disabled set is carried
        // over from the state's own default.
        if (role == MotionRole.Tab) button.Edged(Color.Clear).Add<LudoMivelGlobalCombatTabStateV1>().Chosen = cyan;
        else button.Add<LudoMivelGlobalCombatButtonStateV1>(state =>
            (state.Role, state.Cta) = (role, cyan with { Disabled = state.Cta.Disabled }));
        return button.Add<LudoMivelGlobalCombatInteractiveMotionV1>(motion => motion.Role = role).Node;
    }
}
