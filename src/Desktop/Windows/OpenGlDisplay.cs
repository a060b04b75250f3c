using SDL;
using SkiaSharp;

namespace LudoMivel.Desktop;

/// <summary>Draws with OpenGL.</summary>
sealed unsafe class OpenGlDisplay : IDisplay
{
    const uint Rgba8 = 0x8058;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    OpenGlDisplay(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    /// <summary>Null on a machine without a usable OpenGL. The window must have been made for it.</summary>
    public static OpenGlDisplay? Open(SDL_Window* window)
    {
        var state = SDL3.SDL_GL_CreateContext(window);
        if (state is null) return null;
        var link = GRGlInterface.Create();
        if (link is not null && GRContext.CreateGl(link) is { } context)
        {
            SDL3.SDL_GL_SetSwapInterval(1);
            return new OpenGlDisplay(window, state, context);
        }
        SDL3.SDL_GL_DestroyContext(state);
        return null;
    }

    public SKCanvas Begin(int width, int height)
    {
        if (surface is not null && target!.Width == width && target.Height == height) return surface.Canvas;
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface.Canvas;
    }

    public void Show()
    {
        context.Flush();
        SDL3.SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL3.SDL_GL_DestroyContext(state);
    }
}
