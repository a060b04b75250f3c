namespace LudoMivel.Game;

/// <summary>What a tap does: it follows a link, or sends a form with the button's own name and value.</summary>
public sealed record PageTarget(Uri? Address, PageForm? Form = null, string Name = "", string Value = "")
{
    /// <summary>The form goes out however it is filled, as for Cancel.</summary>
    public bool SkipsChecks { get; init; }
}
