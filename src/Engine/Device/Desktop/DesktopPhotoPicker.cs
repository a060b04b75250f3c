using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace LudoMivel.Engine;

/// <summary>The system's own file dialog, for one picture.</summary>
public sealed unsafe class DesktopPhotoPicker(Action<Action> post) : IPhotoPicker
{
    // The dialog reads the filter until it closes, so it lives as long as the program.
    static readonly SDL_DialogFileFilter* Pictures = MakeFilter();

    public void Pick(Action<PhotoChoice> chosen)
    {
        Action<PhotoChoice> answer = choice => post(() => chosen(choice));
        var state = GCHandle.ToIntPtr(GCHandle.Alloc(answer));
        SDL3.SDL_ShowOpenFileDialog(&Answer, state, null, Pictures, 1, (byte*)null, false);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Answer(nint state, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(state);
        var answer = (Action<PhotoChoice>)handle.Target!;
        handle.Free();
        if (files is not null)
        {
            answer(new(Marshal.PtrToStringUTF8((nint)(*files)) is { Length: > 0 } path ? path : null));
            return;
        }
        Log.Info($"[PhotoPicker] No file dialog: {SDL3.SDL_GetError()}");
        answer(new() { HasNoDialog = true });
    }

    static SDL_DialogFileFilter* MakeFilter()
    {
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8("Pictures");
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8("png;jpg;jpeg");
        return filter;
    }
}
