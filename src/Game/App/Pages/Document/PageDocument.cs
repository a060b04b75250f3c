namespace LudoMivel.Game;

/// <summary>A page as the app understands it.</summary>
/// <param name="NeedsBrowser">It has scripts, frames or a file to choose.</param>
public sealed record PageDocument(Uri Address, string Title, IReadOnlyList<PageBlock> Blocks,
    IReadOnlyList<PageForm> Forms, bool NeedsBrowser);
