namespace LudoMivel.Game;

/// <summary>The panel that an entry page mirrors and drives; the page has no logic of its own.</summary>
public interface IEntryReferenceSource
{
    /// <summary>Something that the page shows is another now.</summary>
    event Action? ReferenceChanged;

    bool ReferenceIsArena { get; }
    IReadOnlyList<MatchTemplateEntry> ReferenceFees { get; }
    MatchTemplateEntry ReferenceSelected { get; }

    /// <summary>A search keeps the page.</summary>
    bool ReferenceBusy { get; }

    /// <summary>The fee stands as it was tapped for.</summary>
    bool ReferenceFixed { get; }

    bool ReferenceCanPlay { get; }
    string ReferenceEntry { get; }
    string ReferenceFirst { get; }
    string ReferenceSecond { get; }
    string ReferenceAction { get; }
    string ReferenceStatus { get; }

    void SetDuelMode();
    void SetArenaMode();
    void ReferenceSelect(int index);
    void ReferencePlay();
    void ReferenceBack();
}
