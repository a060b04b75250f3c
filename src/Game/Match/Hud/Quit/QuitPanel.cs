namespace LudoMivel.Game;

/// <summary>Where a quit says how it goes, and the controls that rest meanwhile.</summary>
sealed class QuitPanel(Label? status, Button[] controls, Label? stay = null)
{
    public bool IsLocked { get; private set; }

    /// <summary>There is no way back into the match; what the quit has said last stays.</summary>
    public bool IsSeatGone
    {
        get;
        set
        {
            field = value;
            if (value) stay?.Text = "See result";
        }
    }

    public void Say(string text) => status?.Text = text;

    public void Lock() => SetLocked(true);

    /// <summary>The player stays in the match and may try again.</summary>
    public void Release(string why)
    {
        Say(why);
        SetLocked(false);
    }

    void SetLocked(bool locked)
    {
        IsLocked = locked;
        foreach (var control in controls) control.Interactable = !locked;
    }
}
