namespace LudoMivel.Game;

/// <summary>What home makes of the backend's checkpoint of an interrupted run.</summary>
enum SoloResumeResult { ResumeFresh, ResumeCheckpoint, Terminal, AuthFailed, SnapshotUnavailable, TransientError }
