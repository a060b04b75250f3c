namespace LudoMivel.Game;

/// <summary>The sheets of a hosted payment, which are offered Back before home's panels.</summary>
public interface IPaymentSheet
{
    bool TryHandleBack();
}
