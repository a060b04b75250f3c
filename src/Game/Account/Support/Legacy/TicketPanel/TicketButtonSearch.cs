namespace LudoMivel.Game.Legacy;

/// <summary>Finds a button by a part of its name, however that is spelt, or else by one of its texts.</summary>
sealed record TicketButtonSearch(string[] Names, string[] Texts)
{
    public static readonly TicketButtonSearch
        Open = new(["openticket"], ["Open Ticket"]),
        View = new(["viewticket"], ["View Ticket", "View Tickets"]),
        Back = new(["backbutton"], ["Back"]),
        Close = new(["closebutton"], ["X", "Close"]);

    public Button? In(Node? root, Node? outside = null)
    {
        var buttons = root?.AllBelow<Button>(inactive: true)
            .FindAll(button => !button.Node.SelfAndAbove().Contains(outside)) ?? [];
        return buttons.Find(button => string.Concat(button.Node.Name.Split(' ', '_', '-')).HoldsAny(Names))
            ?? buttons.Find(button =>
                button.Node.AllBelow<Label>(inactive: true).Exists(text => Texts.Any(text.Text.Trim().SameAs)));
    }
}
