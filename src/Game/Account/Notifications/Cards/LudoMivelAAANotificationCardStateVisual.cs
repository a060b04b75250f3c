namespace LudoMivel.Game;

/// <summary>The read or unread look of a card in the centre. The pointer does not change it.</summary>
[Single]
public sealed class LudoMivelAAANotificationCardStateVisual : PointerAware
{
    bool isRead;

    public void SetReadState(bool read)
    {
        isRead = read;
        ShowState();
    }

    protected override void ShowState()
    {
        var palette = isRead ? NoticePalette.Read : NoticePalette.Unread;
        if (Get<Picture>() is { } image) (image.Color, image.TakesHits) = (palette.Fill, true);
        Get<Outline>()?.Color = palette.Border;
        (Node.MaybeBelow("UnreadDot") ?? Node.MaybeBelow("ReadDot"))?.Get<Picture>()?.Color =
            isRead ? Color.White.WithAlpha(0.24f) : palette.Dot;
    }
}
