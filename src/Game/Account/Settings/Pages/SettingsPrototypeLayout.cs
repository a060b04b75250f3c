using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>
/// Keeps a settings page that is drawn 430 units wide. Its columns stack by themselves, and its frame scales them.
/// </summary>
public sealed class SettingsPrototypeLayout
{
    static readonly Color RestingRim = Color.Hex("#47637F");

    /// <summary>While off, the page's holder lays it out in its older way.</summary>
    public bool enabled = true;

    public Page page;
    public Node pageFrame = null!;
    public DesignFrame frame = null!;
    public ScrollView scroll = null!;

    /// <summary>The languages: each card, and the mark that is active on the chosen one.</summary>
    public List<(ProfileCardSurface Face, Label Selection)> choices = [];

    public enum Page { About, Device, Language, Browsers }

    public static SettingsPrototypeLayout? For(Node? element)
    {
        for (var node = element; node is not null; node = node.Parent)
        {
            var layout = node.Get<SettingsSubpagePresentation>()?.prototype
                ?? node.Get<AboutReferenceFullscreen>()?.prototype
                ?? node.Get<LudoMivelLinkedBrowsersPreview>()?.prototype;
            if (layout is { enabled: true } && (element == layout.pageFrame || element!.IsBelow(layout.pageFrame)))
                return layout;
        }
        return null;
    }

    public void Apply()
    {
        if (!enabled || !pageFrame.IsShown) return;
        frame.Fit();
        scroll.ScrollOnlyIfNeeded();
        if (page != Page.Language) return;
        foreach (var (face, mark) in choices)
            (face.PrototypeRim, mark.Text, mark.Color) = (mark.Node.Active ? Gold : RestingRim, "✓", Gold);
    }

    /// <summary>Fits a text that was made for the older, larger page.</summary>
    public void StyleDynamicText(TextGraphic text, float size, bool action)
    {
        (text.Size, text.Font) = (size, size > 12 ? Font.SemiBold : Font.Regular);
        text.Get<Shadow>()?.Enabled = false;
        text.Get<LayoutHint>()?.PreferredHeight = action ? 44 : -1;
    }

    public void StyleDynamicButton(Button button, TextGraphic label)
    {
        button.Get<HomeReferenceSurface>()?.DestroyNow();
        var face = button.Node.High(44).Slab(11);
        (face.PrototypeRim, face.Depth, face.Shadow, face.TakesHits) = (RestingRim, 0.16f, 0.5f, true);
        (button.TargetGraphic, button.ShowsState) = (face, false);
        button.Node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        StyleDynamicText(label, 13, action: true);
        label.Color = White;
    }
}
