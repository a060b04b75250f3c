namespace LudoMivel.Game.Legacy;

/// <summary>Gives the chosen language of a <see cref="SettingsLanguageFullPage"/> a golden rim.</summary>
[Order(62010)]
public sealed class SettingsLanguageChoiceState : Component
{
    static readonly Color Chosen = Color.Hex("#FFDA79"), Resting = Color.Hex("#5D88B5");

    [MayBeEmpty] public Node? selected;
    [MayBeEmpty] public HomeReferenceSurface? surface;

    protected override void OnLateUpdate()
    {
        foreach (var effect in Node.All<Shadow>()) effect.Enabled = false;
        surface?.Rim = selected is { Active: true } ? Chosen : Resting;
    }
}
