namespace LudoMivel.Game;

/// <summary>Shows short messages, one after the other.</summary>
public sealed class ToastManager : Component
{
    readonly Queue<string> queue = new();
    Routine? showing;

    /// <summary>The manager's own object unless set.</summary>
    [MayBeEmpty] public Box? ToastLayer { get => field.OrNull(); set; }
    [MayBeEmpty] public ToastMessageView? ToastTemplate { get => field.OrNull(); set; }

    public float VisibleSeconds { get; set; } = 2.1f;

    public float FadeSeconds { get; set; } = 0.18f;

    public bool IsShowing => showing is { Done: false };

    public void Show(string? message)
    {
        if (string.IsNullOrWhiteSpace(message)) return;
        queue.Enqueue(message);
        OnEnable();
    }

    protected override void OnEnable()
    {
        if (!IsShowing && queue.Count > 0) showing = Run(ShowQueue());
    }

    IEnumerator ShowQueue()
    {
        while (queue.TryDequeue(out var message))
        {
            var layer = ToastLayer?.Node ?? Node;
            var toast = ToastTemplate?.Node.Clone(layer).Get<ToastMessageView>() ?? PlainToast(layer);
            toast.Node.Active = true;
            toast.SetMessage(message);
            try
            {
                yield return toast.Show(VisibleSeconds, FadeSeconds);
            }
            finally
            {
                toast.Node.Destroy();
            }
        }
    }

    /// <summary>It grows with a long message and never stands in the way of a tap.</summary>
    static ToastMessageView PlainToast(Node layer)
    {
        var node = new Node("ToastMessage", layer);
        node.Box.At(new(0.5f), Vector2.Zero, new(760, 96));
        var face = node.Add<Picture>();
        (face.Sprite, face.Mode) = (LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(), PictureMode.Sliced);
        face.Color = AppVisualPalette.NavyTop;
        node.Add<Outline>().Color = AppVisualPalette.GoldRim;
        node.Add<FadeGroup>().SetTouchable(false);
        node.Add<ColumnGroup>().Padding = new Padding(36, 36, 24, 24);
        node.Add<LayoutHint>().MinHeight = 96;
        node.Add<FitContent>().FitHeightOnly();
        var text = new Node("Message", node).Add<Label>();
        (text.Size, text.Align, text.Color, text.Wrap) = (34, TextAlign.Center, AppVisualPalette.Text, true);
        return node.Add<ToastMessageView>();
    }
}
