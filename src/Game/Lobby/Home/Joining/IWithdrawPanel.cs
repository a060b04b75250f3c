namespace LudoMivel.Game;

/// <summary>The form on "WithdrawPanel", as home reads it for a summary.</summary>
public interface IWithdrawPanel
{
    /// <summary>False while something is missing.</summary>
    bool TryReadWithdrawForm(out LudoMivelAAAWithdrawForm form);
}
