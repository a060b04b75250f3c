namespace LudoMivel.Engine;

/// <summary>Chooses one of several options from a list that opens over everything else.</summary>
public sealed class DropDown : Control, IPointerClick, ISubmit
{
    int value;
    DropDownList? list;

    public List<DropDownOption> Options { get; set; } = [];

    /// <summary>The place of the chosen option. Writing another value raises <see cref="Changed"/>.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (Take(value)) Changed.Raise(this.value);
        }
    }

    /// <summary>The hidden list that is copied to open. The first toggle in it is the pattern for the rows.</summary>
    public Box? Template { get => field.OrNull(); set; }

    /// <summary>Shows the chosen option while the list is closed.</summary>
    public TextGraphic? Caption { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Picture? CaptionPicture { get => field.OrNull(); set; }

    /// <summary>The text in the pattern for the rows.</summary>
    public TextGraphic? ItemLabel { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Picture? ItemPicture { get => field.OrNull(); set; }

    public Listeners<int> Changed { get; set; } = new();

    public bool IsOpen => list is { IsOpen: true };

    public void SetSilently(int newValue) => Take(newValue);

    public void AddOptions(params IEnumerable<string> texts)
    {
        Options.AddRange(texts.Select(text => new DropDownOption(text)));
        ShowValue();
    }

    public void ClearOptions()
    {
        Options.Clear();
        value = 0;
        ShowValue();
    }

    /// <summary>Writes the chosen option anew, after options were changed.</summary>
    public void ShowValue()
    {
        var option = value < Options.Count ? Options[value] : null;
        if (Caption is { } caption) caption.Text = option?.Text;
        if (CaptionPicture is not { } picture) return;
        picture.Sprite = option?.Picture;
        picture.Enabled = option?.Picture is not null;
    }

    public void Open()
    {
        if (IsOpen || !IsUsable || Options.Count == 0) return;
        list = DropDownList.Open(this, Choose);
        if (list is not null) App.Back.Add(this, int.MaxValue, CloseForBack);
    }

    public void Close()
    {
        list?.Close();
        list = null;
        App.Back.Remove(this);
    }

    public void OnPointerClick(PointerEvent pointer) => Open();

    public void OnSubmit() => Open();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    bool Take(int wanted)
    {
        wanted = Math.Max(0, Math.Min(wanted, Options.Count - 1));
        if (value == wanted) return false;
        value = wanted;
        ShowValue();
        return true;
    }

    void Choose(int option)
    {
        Close();
        Value = option;
    }

    bool CloseForBack()
    {
        var wasOpen = IsOpen;
        Close();
        return wasOpen;
    }
}
