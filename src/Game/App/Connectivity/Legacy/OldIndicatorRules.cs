namespace LudoMivel.Game.Legacy;

/// <summary>What gives an older network indicator away, in any letter case.</summary>
public sealed record OldIndicatorRules(params string[] Names)
{
    /// <summary>Anywhere in the name of the object or of one of its components' types.</summary>
    public string? Part { get; init; }

    public string? ComponentName { get; init; }

    /// <summary>The texts of a "NetworkLabel" or a "NetworkStatusText".</summary>
    public string[] Words { get; init; } = [];

    public bool Match(Node node) =>
        Names.Contains(node.Name, StringComparer.OrdinalIgnoreCase) || HoldsPart(node.Name)
        || node.Components.Any(component => IsOld(component.GetType()))
        || node.Name.ToLowerInvariant() is "networklabel" or "networkstatustext"
            && node.Get<Label>() is { } label && Words.Contains(label.Text.Word());

    bool IsOld(Type type) =>
        type.Name.Equals(ComponentName, StringComparison.OrdinalIgnoreCase) || HoldsPart(type.FullName ?? "");

    bool HoldsPart(string name) => Part is not null && name.Contains(Part, StringComparison.OrdinalIgnoreCase);
}
