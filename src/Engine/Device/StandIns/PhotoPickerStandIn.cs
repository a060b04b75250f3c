namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IPhotoPicker"/>.</summary>
public sealed class PhotoPickerStandIn : IPhotoPicker
{
    /// <summary>What the player picks next; null leaves the picker open.</summary>
    public PhotoChoice? Next { get; set; } = new PhotoChoice();

    public int Count { get; private set; }

    public void Pick(Action<PhotoChoice> chosen)
    {
        Count++;
        if (Next is { } choice) chosen(choice);
    }
}
