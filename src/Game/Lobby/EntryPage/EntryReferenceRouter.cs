namespace LudoMivel.Game;

/// <summary>Shows the entry page that was asked for, and keeps the panel under it in that sub-mode.</summary>
[Single, Order(-10)]
public sealed class EntryReferenceRouter : Component
{
    public IEntryReferenceSource? Source { get; set; }
    public Node? DuelRoot { get; set; }
    public Node? ArenaRoot { get; set; }

    protected override void OnLateUpdate()
    {
        if (Source is null || DuelRoot == null || ArenaRoot == null) return;
        var (isOpen, arena) = (EntryReferenceRoute.IsOpen, EntryReferenceRoute.DesiredArena);
        if (isOpen && !Source.ReferenceBusy && Source.ReferenceIsArena != arena)
        {
            if (arena) Source.SetArenaMode();
            else Source.SetDuelMode();
        }
        (DuelRoot.Active, ArenaRoot.Active) = (isOpen && !arena, isOpen && arena);
    }
}
