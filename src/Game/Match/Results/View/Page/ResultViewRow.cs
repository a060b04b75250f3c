namespace LudoMivel.Game;

/// <summary>One line of the standings as a page shows it.</summary>
public sealed record ResultViewRow(
    Node Node, Label Number, Node Avatar, ProfileCardSurface AvatarFace, Label Initials, Label Name, Label Subtitle,
    Label Score, TexturePicture Flag);
