namespace LudoMivel.Operator;

/// <summary>
/// One subject of the operator: a folder, and a line in <see cref="AreaList"/>. Its constructor names what it needs,
/// other areas too; its tables are the steps in its folder "Schema".
/// </summary>
public interface IArea
{
    /// <summary>Registers its addresses.</summary>
    void Map(Desk desk) { }

    /// <summary>
    /// Does what is due, several times a second. What belongs together goes into one <c>database.Do</c>.
    /// </summary>
    void Turn() { }

    /// <summary>Forgets what nobody needs any more: at the start, then once an hour.</summary>
    void Tidy() { }

    /// <summary>What the player has to finish here before the account can be deleted.</summary>
    IEnumerable<Blocker> Blockers(Player player) => [];

    /// <summary>
    /// The account is being deleted: removes what is personal. Bookings stay, and what explains them.
    /// </summary>
    /// <param name="player">As they were before any area forgot them.</param>
    void Forget(Player player) { }

    /// <summary>What it shows on the operator's own page.</summary>
    IEnumerable<Section> Sections() => [];
}
