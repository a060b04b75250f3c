/*
 * Opens settings and support over home, then writes the Legacy components and their enabled state
 * to a file, whose folder must exist.
 */
namespace LudoMivel.Game.Tests;
public sealed class TmpShots { [Fact] public void Live() { using var app = new WholeApp(); app.SignIn("Amie"); app.Open(SceneNames.Home); Hand.Wait(3);
LudoMivelAAAHomeController.Instance!.OpenSettings(); Hand.Wait(2); LudoMivelWebSupportCenterLauncher.OpenHome(); Hand.Wait(2);
File.WriteAllLines("/tmp/os/live", Find.All<Component>(true).Where(c => c.GetType().Namespace!.EndsWith("Legacy")).Select(c => c + " " + c.Enabled)); } }
