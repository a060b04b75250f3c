namespace LudoMivel.Game;

/// <summary>Paints a switch of the settings centre in whichever look it was given.</summary>
static class SwitchLook
{
    public static void Paint(Node? toggle, bool on)
    {
        if (toggle is null) return;
        if (toggle.Get<ISwitchFace>() is { } face) face.SetState(on);
        else PaintPlain(toggle, on);
    }

    static void PaintPlain(Node track, bool on)
    {
        Fill(track, on ? "#FFD400" : "#242424");
        var outline = track.GetOrAdd<Outline>();
        (outline.Color, outline.Distance) = (new(1, 0.831f, 0, on ? 0.95f : 0.34f), new(1.2f, -1.2f));
        track.MaybeChild("StateLabel")?.Active = false;
        if (track.MaybeChild("Knob") is not { Box: var box } knob) return;
        knob.Active = true;
        Fill(knob, on ? "#050505" : "#F4F4F4");
        var fromEdge = Math.Max(8, (track.Box.Height - box.Height) / 2) + box.Width / 2;
        box.Position = box.Position with { X = on ? track.Box.Width - fromEdge : fromEdge };
    }

    static void Fill(Node node, string color)
    {
        if (node.Get<Picture>() is { } picture)
            (picture.Mode, picture.KeepAspect, picture.Color) = (PictureMode.Sliced, false, Color.Hex(color));
    }
}
