namespace LudoMivel.Game.Legacy;

/// <summary>Offered to older scenes; does nothing, since <see cref="PendingPhoto"/> replaced it.</summary>
public sealed class LudoMivelAAAProfileAvatarPicker : Component
{
    public void OpenGallery() { }

    public void UploadSelectedAvatar() { }
}
