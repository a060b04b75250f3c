namespace LudoMivel.Operator;

/// <summary>Every <see cref="IArea"/>, one a line, in the order in which they take their turns.</summary>
public static class AreaList
{
    public static readonly Type[] All =
    [
        typeof(Players),
        typeof(Sessions),
        typeof(Wallets),
        typeof(MatchQueue),
        typeof(MatchArea),
        typeof(House),
        typeof(SoloRuns),
        typeof(FirstAnswers),
        typeof(OperatorPage),
    ];
}
