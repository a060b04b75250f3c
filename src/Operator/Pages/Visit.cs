namespace LudoMivel.Operator;

/// <summary>One request of a player whom the app has handed to a page.</summary>
/// <param name="Subject">What the hand-off was issued for, such as the id of a deposit.</param>
/// <param name="Here">The page's own address, for redirects and links; more fields follow after "&amp;".</param>
public sealed record Visit(Ask Ask, Player Player, string Subject, string Here)
{
    public Tongue Tongue => Tongue.Of(Ask.Headers);
}
