namespace LudoMivel.Game;

/// <summary>A list that stands on the lower edge, or on the keyboard, and locks the page behind it.</summary>
[Order(31500)]
public sealed class ListSheet : Component
{
    const float Share = 0.88f, LeastRoom = 200;

    public DesignFrame frame = null!;
    public Box sheet = null!;
    public ScrollView scroll = null!;
    public FadeGroup pageGroup = null!;
    public float highest;

    public bool IsOpen => Node.Active;

    public void Show(bool open)
    {
        (Node.Active, pageGroup.Interactable, pageGroup.TakesHits) = (open, !open, !open);
        if (!open) return;
        frame.Fit();
        Place();
    }

    /// <summary>Stacks these rows and answers where they end.</summary>
    public static float Stack(IEnumerable<Node> rows, float rowHeight)
    {
        var y = 4f;
        foreach (var row in rows)
        {
            ActivityPrototypeLayout.At(row.Box, 20, y, 390, rowHeight, 1);
            y += rowHeight;
        }
        return y;
    }

    protected override void OnLateUpdate() => Place();

    void Place()
    {
        var room = frame.Box.Height - frame.Keyboard;
        var height = Math.Min(Share * Math.Max(room, LeastRoom), highest);
        ActivityPrototypeLayout.At(sheet, 0, room - height, DesignFrame.Width, height, 1);
    }
}
