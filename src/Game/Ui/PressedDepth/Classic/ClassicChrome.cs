/*
 * Finds the layers inside a Classic card or switch once and recolours them whenever the control is
 * shown. The constructor reads the glows' alphas and the switch label's colour before anything is
 * painted, and the Show methods use these as the values to return to. The name of the node decides
 * whether it is an entry card, a switch or a plain button, and so which layers it has.
 */
namespace LudoMivel.Game;

/// <summary>The named parts of a Classic card or switch; each may be missing.</summary>
sealed class ClassicChrome
{
    const string CheckMarkName = "ClassicEntryCheckMark";
    const float HoverGlow = 0.72f;

    /// <summary>
    /// Names are compared exactly, so the one ending in a space needs its own entry.
    /// </summary>
    static readonly string[] GlowNames = ["Sheen", "TopGlow", "BottomGlow", "BottomGlow "];
    static readonly Color CheckInk = new(0.04f, 0.04f, 0.04f);

    readonly Node node;
    readonly Picture? inner, activeFill, check;
    readonly Graphic? checkMark;
    readonly Label? switchLabel;
    readonly Color switchIdleText;
    readonly List<Label> entryTexts = [];
    readonly (Picture Image, float AuthoredAlpha)[] glows;

    public ClassicChrome(Node node, Graphic? card)
    {
        this.node = node;
        IsEntry = node.Name.StartsWith("ClassicEntry_", StringComparison.Ordinal);
        inner = node.MaybeChild("Inner")?.Get<Picture>();
        activeFill = node.MaybeBelow(IsEntry ? "ClassicEntryActiveFill" : "ClassicSwitchActiveFill")?.Get<Picture>();
        check = node.MaybeBelow("ClassicEntryCheck")?.Get<Picture>();
        checkMark = node.MaybeBelow(CheckMarkName)?.Get<Graphic>();
        // The alpha is held to 0 to 1 because ShowLayers uses it as a lower bound with 1 as the
        // upper, and Math.Clamp throws if they cross.
        glows =
        [
            .. from image in node.AllBelow<Picture>(inactive: true)
               where image != card && GlowNames.Contains(image.Node.Name)
               select (image, Math.Clamp(image.Color.A, 0, 1)),
        ];
        // Anything but a switch stops here and has no switch label.
        if (!node.Name.EndsWith("Switch", StringComparison.Ordinal)) return;
        switchLabel = node.AllBelow<Label>(inactive: true).Find(label => !label.Node.Name.HoldsAny("Icon"));
        var idle = switchLabel?.Color ?? Color.White;
        // A very faint label is made readable: an alpha of 0.3 becomes 0.58, while 0.5 is kept.
        switchIdleText = idle.A < 0.45f ? idle.WithAlpha(0.58f) : idle;
    }

    public bool IsEntry { get; }

    public void ShowLayers(
        ClassicChromeLook look, DepthState state, bool selected, Color accent, Color card, Color rest)
    {
        if (inner != null) inner.Color = card;
        Paint(activeFill, accent.WithAlpha(selected ? look.SelectedFillAlpha : 0));
        // On an entry a press outranks being chosen, and being chosen outranks hover. On other
        // nodes only the choice counts.
        Paint(check, !IsEntry ? accent.WithAlpha(selected ? 0.95f : 0.04f)
            : state == DepthState.Pressed ? look.CheckPressed
            : selected ? look.CheckSelected
            : state == DepthState.Hover ? look.CheckHover
            : look.CheckNormal);
        if (checkMark != null) (checkMark.Enabled, checkMark.Color) = (selected, selected ? CheckInk : Color.Clear);

        // With the default 0.18, a chosen node glows at 0.18 at least and a hovered one at about
        // 0.13. A glow authored brighter, say at 0.3, keeps its 0.3.
        var least = look.SelectedGlowAlpha * (selected ? 1 : HoverGlow);
        var isLit = selected || state != DepthState.Normal;
        foreach (var (image, alpha) in glows)
            Paint(image, isLit ? accent.WithAlpha(Math.Clamp(least, alpha, 1)) : rest.WithAlpha(alpha));
    }

    public void ShowSwitchLabel(DepthState state, bool selected, Color accent, bool isNew)
    {
        var color = selected ? accent : state == DepthState.Normal ? switchIdleText : accent.WithAlpha(0.92f);
        LabelInk.Ask(switchLabel, color, isNew);
    }

    public void ShowEntryTexts(Color color, bool isNew)
    {
        if (!IsEntry) return;
        // Gathered on first use and then kept. The check mark is left out, as ShowLayers colours
        // it and hides it when not chosen.
        if (entryTexts.Count == 0)
        {
            node.CollectBelow(entryTexts, inactive: true);
            entryTexts.RemoveAll(static text => text.Node.Name == CheckMarkName);
        }
        LabelInk.Ask(entryTexts, color, isNew);
    }

    static void Paint(Picture? image, Color color)
    {
        // A painted layer must not catch the presses meant for the button.
        if (image != null) (image.Color, image.TakesHits) = (color, false);
    }
}
