using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>A place at which an effect plays on demand, in any colour and with its sound.</summary>
[Element("PetBurst")]
public sealed class UIPetBurst : Box
{
    string _recipe = "";
    string? _sound;
    float _zoom = 1;
    IAudioService _audio;

    public UIPetBurst() => (Size, Loose) = (Vector2.One, true);

    void Construct(IAudioService audio) => _audio = audio;

    public void Play() => Play(Color.White);

    public void Play(Color tint)
    {
        if (!IsActiveAndEnabled) return;
        World.Effects.Play(_recipe, Transform).Tinted(tint).Scaled(_zoom);
        _audio.PlaySfx(_sound);
    }
}
