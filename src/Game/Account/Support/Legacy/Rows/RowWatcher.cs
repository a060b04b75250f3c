namespace LudoMivel.Game.Legacy;

/// <summary>Sits on the grid of the ticket list, and does its work again whenever the rows have changed.</summary>
public abstract class RowWatcher : Component
{
    protected const string TemplateName = "SupportTicketRowTemplate";

    int? lastSignature;

    protected IEnumerable<Node> Rows => Node.Children.Where(row => row.Active && !row.Name.SameAs(TemplateName));

    public abstract void RefreshNow();

    /// <summary>What the work depends on in one row, as a number.</summary>
    protected abstract int Mark(Node row);

    protected override void OnEnable()
    {
        lastSignature = null;
        RefreshNow();
    }

    protected override void OnLateUpdate()
    {
        var signature = Node.ChildCount;
        foreach (var row in Node.Children) signature = HashCode.Combine(signature, row.Id, row.Active, Mark(row));
        if (signature == lastSignature) return;
        lastSignature = signature;
        RefreshNow();
    }
}
