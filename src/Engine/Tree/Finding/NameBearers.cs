namespace LudoMivel.Engine;

/// <summary>The objects of one name.</summary>
internal sealed class NameBearers(string name) : Bearers
{
    public override Node NodeOf(Entity bearer) => (Node)bearer;

    public override bool Include(Node node) => node.Name == name;
}
