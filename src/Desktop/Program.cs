using System.Numerics;
using LudoMivel.Desktop;
using LudoMivel.Engine;
using LudoMivel.Game;

if (Options.Read(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}
return options.Shot is null ? Player.Play(options) : Photographer.Take(options);
