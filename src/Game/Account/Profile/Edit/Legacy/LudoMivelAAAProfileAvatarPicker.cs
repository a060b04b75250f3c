namespace LudoMivel.Game.Legacy;

/// <summary>Older scenes still carry it, and it does nothing: <see cref="PendingPhoto"/> replaced it.</summary>
public sealed class LudoMivelAAAProfileAvatarPicker : Component
{
    public void OpenGallery() { }

    public void UploadSelectedAvatar() { }
}
