using LudoMivel.Sounds;

// Computes the game's sounds: dotnet run --project tools/Sounds [folder]
var folder = args.Length > 0 ? args[0] : Path.Combine("src", "Game", "Resources", "Sounds");
Directory.CreateDirectory(folder);

foreach (var cue in InterfaceCues.All.Concat(BoardCues.All).Concat(Music.All.Select(piece => piece.Cue)))
{
    var clip = cue.Make();
    clip.Save(Path.Combine(folder, cue.Name + ".wav"), cue.Peak);
    Console.WriteLine($"{cue.Name,-16} {clip.Seconds,6:0.00} s");
}
