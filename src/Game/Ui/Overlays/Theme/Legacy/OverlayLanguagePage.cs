/*
 * Turns an older language panel into a full page when the overlay theme lays it out. Rebuild
 * gathers the panel's own buttons and texts under a new content node, hides what is left over,
 * adds background, wordmark and copy, and places the parts by fractions. It relies on the theme
 * having already faced the panel and its buttons, since it looks those surfaces up by name. Two
 * components carry on afterwards: one keeps the page fitted, the other colours the rim of a
 * choice.
 */
using static LudoMivel.Game.LegacyOverlayTheme;
using static LudoMivel.Game.OverlayKind;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes a full page of an older language panel that no screen owns. The settings' own subpage replaced it; shown in
/// "Legacy.Settings.LanguageOverlay".
/// </summary>
static class OverlayLanguagePage
{
    public static void Rebuild(Node panel)
    {
        Node? Part(string name) => panel.MaybeBelow("SettingsV3Language" + name);
        // Without these four the panel is left untouched; the info button and the current text may
        // be missing.
        if ((Part("EnglishButton"), Part("FrenchButton"), Part("BackButton"), Part("PanelHeaderTitleText"))
            is not ({ } english, { } french, { } back, { } title)) return;
        var (info, current) = (Part("InfoButton"), Part("CurrentText"));
        var content = panel.Filled("LanguageReferenceContent");
        // The parts move before the next line hides the panel's other direct children, or they
        // could be hidden with them.
        foreach (var part in (Node?[])[english, french, back, info, title, current]) part?.SetParent(content);
        foreach (var child in panel.Children) child.Active = child == content || child.Name == OverlayFaces.Surface;
        Loosen(panel);
        // Ten above the nearest canvas, but never over 31000: an order of 100 gives 110.
        panel.Layered(panel.GetAbove<Canvas>(inactive: true) is { } below ? Math.Min(below.Order + 10, 31000) : 7200);

        var settings = OverlayPolishSettings.Load()!;
        var background = panel.Filled("LanguageFullBackground");
        background.Add<TexturePicture>(it =>
            (it.Texture, it.TakesHits) = (Art.Sprite(settings.background)?.Texture, false));
        // Just after the overlay surface, which is kept first, and so behind the content.
        background.SiblingIndex = 1;
        Put(content.Item("LanguageWordmark"), 0.25f, 0.89f, 0.5f, 0.065f)!.Show(settings.wordmark);

        Put(back, 0.045f, 0.9f, 0.11f, 0.06f);
        Put(info, 0.845f, 0.9f, 0.11f, 0.06f);
        Type(Put(title, 0.07f, 0.795f, 0.86f, 0.065f)!.Get<Label>(), 54);
        Say(Put(content.Item("LanguageIntro"), 0.08f, 0.745f, 0.84f, 0.035f), "Choose your app language", 30, Muted);
        var card = Put(content.Item("LanguageInfoCard"), 0.045f, 0.555f, 0.91f, 0.145f)!;
        OverlayFaces.Face(card);
        Say(Put(card.Item("Title"), 0.07f, 0.59f, 0.86f, 0.25f), "Make yourself at home", 38, Color.White);
        Say(Put(card.Item("Copy"), 0.07f, 0.16f, 0.86f, 0.34f),
            "Your country and wallet currency stay the same.", 28, Muted);
        Choice(Put(english, 0.045f, 0.4f, 0.91f, 0.115f)!);
        Choice(Put(french, 0.045f, 0.26f, 0.91f, 0.115f)!);
        Type(Put(current, 0.1f, 0.16f, 0.8f, 0.045f)?.Get<Label>(), 31);
        Say(Put(content.Item("LanguageSavedHint"), 0.08f, 0.095f, 0.84f, 0.03f),
            "Changes are saved automatically.", 27, Muted);
        panel.Add<SettingsLanguageFullPage>(page => page.background = background.Box).Fit();
    }

    static void Choice(Node button)
    {
        Loosen(button);
        Put(button.MaybeChild("Copy"), 0.24f, 0.14f, 0.56f, 0.72f);
        Put(button.MaybeChild("Icon"), 0.04f, 0.25f, 0.14f, 0.5f);
        var mark = Put(button.MaybeChild("Value"), 0.86f, 0.36f, 0.075f, 0.28f);
        // Only the label is switched off: the mark's node stays, as its active flag tells
        // SettingsLanguageChoiceState whether this language is chosen.
        mark?.Get<Label>()?.Enabled = false;
        if (mark is not null) OverlayFaces.Sign(mark.Filled("SelectedCheckGlyph"), HomeIcon.Kind.Check, Gold);
        button.MaybeChild("FA7ActionIcon")?.AllBelow<Graphic>(inactive: true).ForEach(icon => icon.Enabled = false);
        button.Add<SettingsLanguageChoiceState>(state =>
            (state.selected, state.surface) =
                (mark, button.MaybeChild(OverlayFaces.Surface)?.Get<HomeReferenceSurface>()));
    }

    static void Loosen(Node node)
    {
        // A running layout group or fitter would move what Put has placed.
        node.Get<LayoutGroup>()?.Enabled = false;
        node.Get<FitContent>()?.Enabled = false;
    }

    static void Say(Node? node, string text, float size, Color color) =>
        Type(node!.Write(text, size, AppVisualTypography.Font, color), size);
}
