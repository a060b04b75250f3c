/*
 * Holds the portrait chosen on the older form, either a chip's emoji or a picked photo. Bind finds
 * the parts, wires the buttons and selects the first chip, so there is a choice from the start.
 * SelectChip and TakePhoto set PendingBytes and the preview, then end in Show, which recolours the
 * chips and calls the form back. The form must call ReleasePhoto when it goes, because the photo's
 * texture and sprite are held here.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The older form's portrait: one of six emoji, or a photo.</summary>
public sealed class SetupAvatar
{
    const int PhotoSide = 512;

    public static readonly (string Name, string Glyph)[] Chips =
    [
        ("SetupAvatarChip_Mivel", "🐲"), ("SetupAvatarChip_Crown", "👑"), ("SetupAvatarChip_Ninja", "🥷"),
        ("SetupAvatarChip_Gamer", "🎮"), ("SetupAvatarChip_Bolt", "⚡"), ("SetupAvatarChip_Trophy", "🏆"),
    ];

    internal static readonly Color Yellow = Color.Hex("#FFD400");

    static readonly (Color Fill, Color Rim, Color Ink)
        Idle = (Color.White.WithAlpha(0.025f), Color.White.WithAlpha(0.075f), Color.Hex("#FFF8EA")),
        Chosen = (Color.Hex("#FFE779"), Yellow.WithAlpha(0.85f), Color.Hex("#111111"));

    public Label? avatarPreviewText;
    public Picture? avatarPreviewImage;
    public Button? changePhotoButton;
    public Button?[] avatarChipButtons = [];

    Action? changed;
    Texture? previewTexture;
    Sprite? previewSprite;

    /// <summary>The photo as PNG; none while a chip is chosen.</summary>
    public byte[]? PendingBytes { get; private set; }

    public void SelectChip(int index, bool byPlayer)
    {
        if (index < 0 || index >= Chips.Length) return;
        // Only the bytes are dropped, which is enough for HasCustomAvatarPhoto to turn false; the
        // texture and sprite stay until ReleasePhoto runs.
        PendingBytes = null;
        avatarPreviewText?.Text = Chips[index].Glyph;
        Show(index);
        // Only a tap clears the cache; the first selection made by Bind must not wipe an avatar
        // cached earlier.
        if (byPlayer) PlayerDataManager.Instance?.ClearAvatarCache();
    }

    internal void Bind(Component form, Action onChanged)
    {
        changed = onChanged;
        avatarPreviewText ??= Part<Label>(form.Node, "SetupAvatarPreviewText");
        avatarPreviewImage ??= Part<Picture>(form.Node, "SetupAvatarPreviewImage");
        changePhotoButton ??= Part<Button>(form.Node, "SetupHeroChangePhoto");
        // An array assigned beforehand is kept. Otherwise it follows the order of Chips, since a
        // button's position is the index it selects.
        if (avatarChipButtons.Length == 0)
            avatarChipButtons = Array.ConvertAll(Chips, chip => Part<Button>(form.Node, chip.Name));
        foreach (var (index, button) in avatarChipButtons.Index())
            button.Wire(() => SelectChip(index, byPlayer: true));
        changePhotoButton.Wire(() => LudoMivelPhotoPickerService.PickImage(
            form, TakePhoto, message => Log.Warning($"[ProfileSetup] {message}"), null, PhotoSide));
        SelectChip(0, byPlayer: false);
    }

    internal void ReleasePhoto()
    {
        previewSprite?.Destroy();
        previewTexture?.Destroy();
    }

    void TakePhoto(Texture photo)
    {
        // The former photo must go before the fields take the new one, as nothing here would refer
        // to it afterwards.
        ReleasePhoto();
        (PendingBytes, previewTexture, previewSprite) = (photo.ToPng(), photo, new Sprite(photo));
        avatarPreviewImage?.Sprite = previewSprite;
        Show(chip: -1);
        PlayerDataManager.Instance?.SetAvatarFromTexture(photo);
    }

    /// <summary>
    /// A chip of -1 means a photo: it equals no index, so each chip is drawn idle and the image
    /// takes the place of the emoji.
    /// </summary>
    void Show(int chip)
    {
        avatarPreviewImage?.Enabled = chip < 0;
        avatarPreviewText?.Node.Active = chip >= 0;
        // An assigned array may be longer than the table; Take keeps Chips[index] within range.
        foreach (var (index, button) in avatarChipButtons.Take(Chips.Length).Index())
        {
            var (fill, rim, ink) = index == chip ? Chosen : Idle;
            button?.Get<Picture>()?.Color = fill;
            button?.Get<Outline>()?.Color = rim;
            if (button?.Node.GetBelow<Label>(inactive: true) is { } glyph)
                (glyph.Text, glyph.Color) = (Chips[index].Glyph, ink);
        }
        changed?.Invoke();
    }
}
