/*
 * Renders sound straight into arrays, without a device, and compares the samples. Clip writes
 * 16-bit samples to a file in a temporary folder and opens it, Steady makes one of constant
 * loudness, and Render returns what the renderer puts out. Output is interleaved, left and right
 * in turn, so it holds two floats a frame, and the tests pick channels by even and odd index.
 */
using Brimvale.Engine.Audio;
using Brimvale.Synthesiser;

namespace Brimvale.Engine.Tests.Audio;

public sealed class SoundRendererTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly SoundRenderer _renderer = new();

    public void Dispose()
    {
        // The renderer goes first, as it may still be reading a clip from the folder.
        _renderer.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(2, 1, 1000)]
    [InlineData(2048, 2, 1000)]
    [InlineData(5000, 1, 32767)]
    [InlineData(5000, 2, 32767)]
    [InlineData(SoundClip.Rate * 6, 1, 1000)]
    [InlineData(SoundClip.Rate * 6, 2, 32767)]
    public void ALoopComesOutSampleForSampleWithoutASeam(int frames, int channels, int loudest)
    {
        // From a gentle curve to the harshest noise.
        var dice = new Random(1);
        short Sample(int frame, int channel) =>
            (short)(frame % 9973 < 5000 ? loudest * Math.Sin(frame / 20.0 + channel) : dice.Next(-loudest, loudest + 1));
        // Stored in arrays because the noise comes from dice: asking Sample again while comparing
        // would give other values.
        short[][] all = [.. Enumerable.Range(0, channels).Select(c => Enumerable.Range(0, frames).Select(i => Sample(i, c)).ToArray())];
        _renderer.Start(1, Clip(all[0], all[^1]), gain: 1, pitch: 1, loop: true);

        // The 3000 extra frames carry each clip past its end. The one of 2 frames is played 1501
        // times, the one of 5000 once and a part.
        var heard = Render(frames + 3000).Select(sample => (short)MathF.Round(sample * short.MaxValue));

        // Index i is frame i / 2, wrapped at the clip's length. With one channel i % channels is
        // 0, so both sides must carry the same samples.
        Assert.True(heard.SequenceEqual(Enumerable.Range(0, (frames + 3000) * 2).Select(i => all[i % channels][i / 2 % frames])));
    }

    [Fact]
    public void ASlowClipGlidesFromSampleToSample()
    {
        short[] ramp = [.. Enumerable.Range(0, 5000).Select(i => (short)(i * 6))];
        _renderer.Start(1, Clip(ramp, ramp), gain: 1, pitch: 0.25f, loop: false);
        // At a quarter of the speed, steps of 6 become steps of 1.5, which repeating samples would
        // not give. The 4 * 4990 frames stop 10 short of the ramp's end.
        var heard = Render(4 * 4990).Where((_, i) => i % 2 == 0).Select(sample => sample * short.MaxValue);
        Assert.All(heard.Index(), sample => Assert.Equal(sample.Index * 1.5f, sample.Item, 0.1f));
    }

    [Fact]
    public void AFasterClipEndsSooner()
    {
        _renderer.Start(1, Steady(1000), gain: 1, pitch: 2, loop: false);
        // 1000 frames at double speed last 500, times two channels. The steady value is never 0,
        // so counting the other samples gives the length.
        Assert.Equal(500 * 2, Render(1000).Count(sample => sample != 0));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("pause")]
    [InlineData("mute")]
    public void SilenceComesWithoutAClick(string how)
    {
        _renderer.Start(1, Steady(5000), gain: 1, pitch: 1, loop: true);
        var before = Render(512);
        if (how == "stop") _renderer.Stop(1);
        if (how == "pause") _renderer.Adjust(1, gain: 1, paused: true);
        if (how == "mute") _renderer.IsMuted = true;

        float[] heard = [.. before, .. Render(512), .. Render(512)];

        // Both channels are alike, so neighbours differ only where the loudness changes. 16000 is
        // about 0.49 of full scale; a cut would show as one step of that size, while the limit of
        // 0.01 forces a fade.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, -0.01f, 0.01f));
        // The last 512 frames: the fade must be over within the 512 before them and leave exact
        // silence.
        Assert.All(heard[^1024..], sample => Assert.Equal(0, sample));
    }

    [Theory]
    [InlineData(5000)]
    [InlineData(SoundClip.Rate * 6)]
    public void AFileThatIsCutShortOnlyEndsItsSound(int frames)
    {
        var clip = Steady(frames);
        // Only the end is missing, so the file opens and starts normally and runs out of data on
        // the way.
        File.WriteAllBytes(clip.Path, File.ReadAllBytes(clip.Path)[..^200]);
        _renderer.Start(1, clip, gain: 1, pitch: 1, loop: false);
        var heard = Render(frames);
        Assert.NotEqual(0, heard[0]);
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void ASpoiltFileNeverStopsTheDevice()
    {
        var dice = new Random(1);
        for (var voice = 1; voice <= 300; voice++)
        {
            short[] noise = [.. Enumerable.Range(0, 5000).Select(_ => (short)dice.Next(-9000, 9000))];
            var clip = Clip(noise, noise);
            var file = File.ReadAllBytes(clip.Path);
            // Raising the length to a power from 0 up to 1 favours short files: of 10,000 bytes,
            // 0.5 keeps 100. At least one byte is left, which the loop below needs.
            Array.Resize(ref file, (int)Math.Pow(file.Length, dice.NextDouble()));
            for (var i = 0; i < 5; i++) file[dice.Next(file.Length)] = (byte)dice.Next(256);
            File.WriteAllBytes(clip.Path, file);
            _renderer.Start(voice, clip, gain: 1, pitch: 1, loop: true);
            // There is nothing to compare. The test passes if no call throws in any of the 300
            // rounds, and the fixed seed makes them the same in each run.
            Render(6000);
            _renderer.Stop(voice);
        }
    }

    SoundClip Steady(int frames)
    {
        short[] samples = [.. Enumerable.Repeat<short>(16000, frames)];
        return Clip(samples, samples);
    }

    float[] Render(int frames)
    {
        var samples = new float[frames * 2];
        _renderer.Render(samples);
        return samples;
    }

    /// <summary>
    /// Each call writes over the same file, so a test can work with only one clip at a time.
    /// </summary>
    SoundClip Clip(short[] left, short[] right)
    {
        var path = Path.Combine(_folder.Path, "clip.flac");
        new Sound(ToFloats(left), ToFloats(right)).Save(path);
        return SoundClip.Open(path);
    }

    /// <summary>
    /// Divides by the same number that the tests multiply by, so that a 16-bit value comes back
    /// exactly after rounding.
    /// </summary>
    static float[] ToFloats(short[] samples) => [.. samples.Select(sample => (float)sample / short.MaxValue)];
}
