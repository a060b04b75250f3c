namespace LudoMivel.Game.Legacy;

/// <summary>The older profile form, which <see cref="ProfileSetupPrototypeView"/> replaced. Not built yet.</summary>
public sealed class LudoMivelProfileSetupUiController : Component
{
    public bool RequiresEditableDial => false;

    public bool HasCustomAvatarPhoto => false;

    public byte[]? PendingAvatarBytes => null;

    public string GetPhoneForSubmit() => "";

    public bool HasValidDialCode() => true;

    public void SyncContinueInteractable() { }
}
