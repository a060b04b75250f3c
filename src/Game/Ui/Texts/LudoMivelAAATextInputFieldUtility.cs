namespace LudoMivel.Game;

/// <summary>Readies input fields for typing.</summary>
public static class LudoMivelAAATextInputFieldUtility
{
    /// <summary>A field without a viewport takes its "Text Area" for one.</summary>
    public static void EnsureTextViewports(Node? root)
    {
        if (root == null) return;
        foreach (var field in root.AllBelow<InputField>(inactive: true))
            field.Viewport ??= field.Node.MaybeChild("Text Area")?.Box;
    }
}
