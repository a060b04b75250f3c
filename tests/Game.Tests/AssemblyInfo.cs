// The app lives in statics, so tests run side by side only in copies of it.
[assembly: TestFramework("LudoMivel.Game.Tests.LaneFramework", "LudoMivel.Game.Tests")]
