namespace LudoMivel.Game;

/// <summary>Gives a button a raised face of its own, drawn behind its label, that answers to the pointer.</summary>
[Single, Order(100)]
public sealed class ActivityRaisedFace : PointerAware
{
    internal static readonly SurfaceLook
        Navy = new(Color.Hex("#1B3757"), Color.Hex("#08182C"), Color.Hex("#5A86B6"), 0),
        Gold = new(Color.Hex("#FFE59F"), Color.Hex("#CDA446"), AppVisualPalette.GoldRim, 0);

    static readonly Color Locked = new(0.58f, 0.62f, 0.7f);

    /// <summary>Turns gold when the button's own picture is.</summary>
    public bool FollowButtonColor { get; set; }

    public float Radius { get; set; } = AppVisualPalette.CornerRadius;

    public HomeReferenceSurface? Face { get; private set; }

    public static ActivityRaisedFace Attach(Node node, bool follow)
    {
        var face = node.GetOrAdd<ActivityRaisedFace>();
        face.FollowButtonColor = follow;
        face.ShowState();
        return face;
    }

    protected override void OnLateUpdate() => ShowState();

    protected override void ShowState()
    {
        if (Face == null) Face = FindFace();
        var isUsable = Get<Control>() is null or { IsInteractable: true };
        var look = FollowButtonColor && Get<Picture>()?.Color is { R: > 0.62f, G: > 0.48f, B: < 0.68f } ? Gold : Navy;
        if (IsInside && isUsable) look = look with { Rim = AppVisualPalette.GoldRim };
        Face.Look = look with { Radius = Radius, Depth = IsPressed && isUsable ? 0.45f : 1 };
        Face.Tint = isUsable ? Color.White : Locked;
    }

    HomeReferenceSurface FindFace()
    {
        var node = Node.Child(nameof(ActivityRaisedFace)) ?? new Node(nameof(ActivityRaisedFace), Node);
        node.Box.Stretch();
        node.MoveFirst();
        node.GetOrAdd<LayoutHint>().Ignore = true;
        var face = node.GetOrAdd<HomeReferenceSurface>();
        face.TakesHits = false;
        return face;
    }
}
