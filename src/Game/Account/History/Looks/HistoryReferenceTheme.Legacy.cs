using System.Runtime.CompilerServices;
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// Without a prototype layout: keeps the page in the safe area, and styles texts that appear later.
public sealed partial class HistoryReferenceTheme : Component
{
    const float Pause = 0.3f;

    static readonly Color Muted = Color.Hex("#CDD9E9");

    /// <summary>For the texts that the older receipt and filter looks build.</summary>
    public Font countryFont = Font.SemiBold;
    [MayBeEmpty] public TextLook? textDepth;

    readonly ConditionalWeakTable<Label, Label> styled = [];
    double next;

    public static bool Icon(Label text) => text.Node.Name.HoldsAny("icon") || text.Font.Family.HoldsAny("awesome");

    public static void StyleText(Label text)
    {
        if (text.Get<AppTextStyle>() is not null || KeepsItsLook(text)) return;
        (text.CharacterSpacing, text.WordSpacing, text.HasGradient) = (0, 0, false);
        AppVisualTypography.Apply(text);
        var name = text.Node.Name;
        if (text.Node.GetAbove<Button>(inactive: true) is not null || name.SameAs("value")
            || name.HoldsAny("amount", "status", "netwinning")) return;
        text.Color =
            name.HoldsAny("subtitle", "description", "date", "count", "eyebrow", "message") ? Muted : Color.White;
    }

    protected override void OnEnable()
    {
        styled.Clear();
        foreach (var text in Node.EachBelow<Label>(inactive: true)) styled.Add(text, text);
        next = 0;
    }

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < next || ActivityPrototypeLayout.Owns(Node)) return;
        next = App.Clock.UnscaledTime + Pause;
        foreach (var text in Node.EachBelow<Label>(inactive: true))
        {
            if (!styled.TryAdd(text, text)) continue;
            StyleText(text);
            if (textDepth is { } look && !KeepsItsLook(text)) text.Look = look;
        }
    }

    protected override void OnLateUpdate()
    {
        if (!ActivityPrototypeLayout.Owns(Node)) ActivityPrototypeLayout.Safe(Box);
    }

    static bool KeepsItsLook(Label text) =>
        Icon(text) || text.Node.GetAbove<HistoryReceiptPolish>(inactive: true) is not null;
}
