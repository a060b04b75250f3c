namespace LudoMivel.Game;

/// <summary>Remembers the colour that a language's badge has while it is not chosen.</summary>
public sealed class LanguageChoiceOriginalColor : Component
{
    static readonly Color Accent = Color.Hex("#F9A418");

    Color? original;

    public Color OriginalColor => original ?? Color.White;

    public static void Paint(Node? choice, bool active)
    {
        if (choice is null) return;
        choice.Child("Value")?.Active = active;
        // A drawn card shows the choice by its own rim.
        if (SettingsPrototypeLayout.For(choice) is null) Frame(choice, active);
        foreach (var badge in choice.AllBelow<Label>(inactive: true))
        {
            if (badge.Text.Trim().ToUpperInvariant() is not ("EN" or "FR")) continue;
            var memory = badge.Node.GetOrAdd<LanguageChoiceOriginalColor>();
            memory.Capture(badge.Color);
            badge.Color = active ? Accent : memory.OriginalColor;
        }
    }

    public void Capture(Color color) => original ??= color;

    static void Frame(Node choice, bool active)
    {
        var outline = choice.GetOrAdd<Outline>();
        outline.Color = active ? Accent : Color.White.WithAlpha(0.07f);
        outline.Distance = new Vector2(1, -1) * (active ? 1.5f : 1);
        var shadow = choice.GetExact<Shadow>() ?? choice.Add<Shadow>();
        (shadow.Enabled, shadow.Color, shadow.Distance) = (active, Accent, new(0, -4));
    }
}
