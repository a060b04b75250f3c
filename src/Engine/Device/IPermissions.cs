namespace LudoMivel.Engine;

/// <summary>What the player has allowed the app.</summary>
public interface IPermissions
{
    bool Has(string name);

    /// <summary>Asks the player. The answer shows in <see cref="Has"/> once it is given.</summary>
    void Ask(string name);
}
