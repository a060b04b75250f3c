/*
 * Switches on and unfades the home content, its stack and the parts listed in
 * HomeDesign.IntroItems.
 */
namespace LudoMivel.Game;

/// <summary>Undoes whatever an interrupted entrance or a panel has hidden of the lobby.</summary>
public static class LudoMivelAAAHomeLobbyVisibilityUtility
{
    public static void EnsureVisible(Node? scope)
    {
        if (scope == null) return;
        // A scope with no content node below it is treated as the content itself.
        var content = scope.MaybeBelow(HomeNames.Content) ?? scope;
        content.Active = true;
        content.Get<FadeGroup>()?.SetShown(true);
        Restore(content.MaybeChild(HomeNames.Stack) ?? content.MaybeBelow(HomeNames.Stack));
        foreach (var (name, _) in HomeDesign.IntroItems) Restore(content.MaybeBelow(name));
        // Rebuilt last, because nodes that were just switched on take up room again.
        Layout.Rebuild(content.Box);
    }

    static void Restore(Node? node)
    {
        if (node is null) return;
        (node.Active, node.Box.Scale) = (true, Vector2.One);
        node.Get<FadeGroup>()?.SetShown(true);
    }
}
