/*
 * Opens and closes a chat card by switching its contents and holding its height. Toggle, Expand,
 * Collapse and OnEnable all go through SetExpanded, which applies the whole state: contents,
 * height, padding and header text. OnEnable first turns the header into a button that toggles the
 * card. OnLateUpdate then guards only the height, against other layout code and changes to the
 * public fields.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Folds the assistant's card of the older support centre to its header. The live chat is a page of its own; shown in
/// "Legacy.Support.Case".
/// </summary>
[Single]
public sealed class LudoMivelSupportMivelBotDropdownV1 : Component
{
    static readonly string[] Contents =
        ["SupportChatMessagesScroll", "SupportCenterV3QuickChips", "SupportChatInputRow"];

    static readonly Look Collapsed = new(130, new(18, 18, 10, 10), 0, "ONLINE NOW  •  Get instant help v"),
        Expanded = new(92, new(26, 26, 18, 28), 16, "ONLINE NOW  •  TAP TO CLOSE ^");

    /// <summary>
    /// Call SetExpanded to change this: a direct write is picked up by OnLateUpdate for the height
    /// alone, not for contents or header.
    /// </summary>
    public bool expanded;
    public float collapsedHeight = 150, expandedHeight = 820;

    /// <summary>
    /// Starts at -1, so that even a height of 0 counts as not yet applied.
    /// </summary>
    float lastAppliedHeight = -1;

    float Height => expanded ? expandedHeight : collapsedHeight;

    Node? Header => Node.MaybeBelow("SupportCenterV3MivelBotHeader");

    public void Toggle() => SetExpanded(!expanded);

    public void Expand() => SetExpanded(true);

    public void Collapse() => SetExpanded(false);

    public void SetExpanded(bool value)
    {
        expanded = value;
        var look = expanded ? Expanded : Collapsed;
        foreach (var part in Node.EachNamed(Contents)) part.Active = expanded;
        Hold(Node, lastAppliedHeight = Height);
        if (Node.Children.FirstOrDefault()?.Get<ColumnGroup>() is { } body)
            (body.Padding, body.Spacing, body.ExpandHeight) = (look.Padding, look.Spacing, false);
        if (Header is { } header)
        {
            Hold(header, look.HeaderHeight);
            header.MaybeBelow("Sub")?.Get<Label>()?.Text = look.Subtitle;
            if (header.MaybeBelow("Title")?.Get<Label>() is { } title)
                (title.Text, title.Wrap) = ("MivelBot Assistant", false);
        }
        Layout.Settle();
    }

    protected override void OnEnable()
    {
        if (Header is { } header)
        {
            // The picture is invisible but takes hits, which gives the button an area to be
            // pressed on.
            var (face, button) = (header.GetOrAdd<Picture>(), header.GetOrAdd<Button>());
            (face.Color, face.TakesHits, button.TargetGraphic, button.ShowsState) = (Color.Clear, true, face, true);
            // OnEnable runs at each activation. A second Toggle on the same click would undo the
            // first.
            button.Clicked.AddOnce(Toggle);
        }
        // Applies the state the field holds, so a card that was disabled while open comes back
        // open.
        SetExpanded(expanded);
    }

    protected override void OnLateUpdate()
    {
        // A height of 0 is not taken for a resize. The margin of half a unit keeps rounding from
        // setting the height again each frame.
        var isResized = Box.Height > 0 && Math.Abs(Box.Height - Height) > 0.5f;
        if (isResized || Math.Abs(lastAppliedHeight - Height) > 0.5f) Hold(Node, lastAppliedHeight = Height);
    }

    static void Hold(Node node, float height)
    {
        // The hint speaks to the parent's layout, and the box takes the height at once.
        node.FixedHeight(height).Get<LayoutHint>()!.Priority = 10;
        node.Box.SetHeight(height);
    }

    sealed record Look(float HeaderHeight, Padding Padding, float Spacing, string Subtitle);
}
