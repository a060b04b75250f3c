namespace LudoMivel.Game;

/// <summary>A dark tab whose label tells the active sub-mode, for a tab that has no colours of its own.</summary>
[Single, Order(10000)]
public sealed class LudoMivelAAAClassicSwitcherVisualStateV1 : ClassicSwitch, IPointerClick
{
    static readonly Color
        NormalText = new(0.96f, 0.95f, 0.96f), ActiveText = new(1, 0.831f, 0), ActiveHoverText = new(1, 0.91f, 0.42f),
        PressedText = new(0.067f, 0.067f, 0.067f), PressedBackground = new(0.961f, 0.651f, 0.137f),
        HoverWarm = new(0.12f, 0.085f, 0.025f), InPlaceOfGold = new(0.055f, 0.055f, 0.055f);

    Color? authoredBackground;

    public bool ActiveMode { get; set; }

    public override void Apply()
    {
        // Whatever it wrote would be overwritten in the same frame, and the still tab drawn again for it.
        if (IsOverruled()) return;
        if (Background is { } background)
        {
            var rest = authoredBackground ??= LooksGold(background.Color) ? InPlaceOfGold : background.Color;
            background.Color =
                IsDown ? PressedBackground : IsHovered ? rest.Blend(HoverWarm, 0.42f).WithAlpha(rest.A) : rest;
        }
        LabelInk.Ask(Caption, IsDown ? PressedText
            : IsHovered && ActiveMode ? ActiveHoverText
            : IsHovered || ActiveMode ? ActiveText : NormalText);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (InputRouter.Current is { } router && router.Selected == Node) router.Select(null);
    }

    static bool LooksGold(Color color) => color is { A: > 0.45f, B: < 0.28f, R: > 0.65f, G: > 0.35f };

    bool IsOverruled() => Get<LudoMivelAAAClassicModeSwitchState>() is { Enabled: true };
}
