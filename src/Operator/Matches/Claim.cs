namespace LudoMivel.Operator;

/// <summary>A seat's latest report of the end, and when it came.</summary>
public sealed record Claim(int SeatNo, string Body, DateTimeOffset At)
{
    public SettlementReport Report { get; } = Json.Read<SettlementReport>(Body);
}
