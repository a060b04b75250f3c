namespace LudoMivel.Game.Legacy;

/// <summary>Offered: the prizes of an entry on an earlier home. The modes now read the backend's own records.</summary>
public sealed record PrizePreview(
    decimal Entry, decimal GrossPool, decimal Fee, decimal PrizePool, decimal FirstPrize, decimal SecondPrize);
