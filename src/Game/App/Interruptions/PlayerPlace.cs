namespace LudoMivel.Game;

/// <summary>Where the player is, as far as it matters to what comes up by itself.</summary>
enum PlayerPlace
{
    /// <summary>A page, form, sheet, confirmation or card, or on the way to one.</summary>
    Page,

    /// <summary>The front of home, with nothing over it.</summary>
    Lobby,

    /// <summary>The same, where the last match is not over yet, or its notice still up.</summary>
    AfterMatch,

    /// <summary>The page where a paid match is chosen.</summary>
    Entry,

    MivelCup,

    /// <summary>Its first page, not its forms.</summary>
    MivelPay,

    /// <summary>In a match, a run or a practice, its search or its result, or on the way there; also the start.</summary>
    Play,
}
