namespace LudoMivel.Game;

/// <summary>MivelPay as it was left, or is asked for.</summary>
public sealed record LudoMivelMivelPaySceneState
{
    public const int AirtimeTab = 1;

    /// <summary>Dashboard 0, airtime 1, data 2, gift cards 3, orders 4.</summary>
    public int ActiveTab { get; init; }
    public float ScrollPosition { get; init; }
    public string CountryCode { get; init; } = "";

    /// <summary>Offered, as is the next.</summary>
    public string OperatorId { get; init; } = "";
    public string ProductId { get; init; } = "";
    public string PaymentMethod { get; init; } = "";
    public LudoMivelMivelPayParentRoute ParentRoute { get; init; }
}
