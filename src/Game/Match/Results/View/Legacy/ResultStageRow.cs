namespace LudoMivel.Game.Legacy;

/// <summary>One line of the standings on the stage.</summary>
public sealed record ResultStageRow(
    HomeReferenceSurface Face, ResultStageGraphic Badge, Label Number, HomeReferenceSurface Avatar, Label Initial,
    TexturePicture Flag, Label Name, Label Score);
