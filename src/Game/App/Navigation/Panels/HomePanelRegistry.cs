using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>The panels that the loader may open; the first row of an id counts.</summary>
public sealed class HomePanelRegistry
{
    readonly List<HomePanelRegistryEntry> entries = [];

    public HomePanelRegistry(params IEnumerable<HomePanelRegistryEntry> rows)
    {
        foreach (var row in rows) Add(row);
    }

    public IReadOnlyList<HomePanelRegistryEntry> Entries => entries;

    public void Add(HomePanelRegistryEntry row)
    {
        if (row.Id == HomePanelId.None) return;
        if (Row(row.Id) is null) entries.Add(row);
        else Log.Warning($"[HomePanelRegistry] Duplicate panel id ignored: {row.Id}");
    }

    /// <summary>History always has a scene of its own.</summary>
    public bool TryGet(HomePanelId id, [NotNullWhen(true)] out HomePanelRegistryEntry? entry) =>
        (entry = id == HomePanelId.History ? null : Row(id)) is not null;

    HomePanelRegistryEntry? Row(HomePanelId id) => entries.Find(row => row.Id == id);
}
