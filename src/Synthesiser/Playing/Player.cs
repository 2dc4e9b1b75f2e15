/*
 * Renders layers of notes into one sound. Play first works out how long the buffer must be, then
 * mixes in each note of each layer, with the level multiplied by Fade and the start moved by Every
 * from note to note. Render makes a single note: a source goes through the band filter, the drive,
 * the low and the high filter, and last through the attack and decay curve.
 */
namespace Brimvale.Synthesiser;

/// <summary>Turns layers into sound. An effect is played as it is written, an instrument once for each note.</summary>
public static class Player
{
    // Pitch and filters move 3,000 times a second; doing it for every sample costs much and sounds the same.
    const int Block = 16;

    public static Sound Play(Layer[] layers, double semitones = 0, double length = 0, uint seed = 1, double tail = 0)
    {
        // A sustained layer counts its attack as part of the length: length .5 with attack .1
        // holds for .4, and a longer attack leaves a hold of 0. The decay comes on top.
        double Hold(Layer layer) => layer.Sustain ? Math.Max(length - layer.Attack, 0) : layer.Hold;
        double Voice(Layer layer) => layer.Attack + Hold(layer) + layer.Decay;

        // The layer that ends last sets the length. Three notes with Every .1 put the last start
        // .2 after At.
        var seconds = layers.Max(l => l.At + (l.Notes.Split(' ').Length - 1) * l.Every + Voice(l));
        var sound = new Sound((int)((seconds + tail) * Sound.Rate) + 1);
        foreach (var layer in layers)
        {
            var level = layer.Level;
            var at = layer.At;
            foreach (var name in layer.Notes.Split(' '))
            {
                var note = Pitch.Note(name) + semitones;
                // The seed goes up with each note across all layers, so with seed 1 the first note
                // gets 2 and the next 3.
                var dice = new Dice(++seed);
                if (layer.Detune == 0)
                {
                    sound.Add(Render(layer, note, Hold(layer), dice), at, level);
                }
                else
                {
                    // Detune is in hundredths of a semitone between the two copies: 10 puts one
                    // .05 below the note and one .05 above. At .7 each, their summed power stays
                    // near that of one copy.
                    sound.Add(Render(layer, note - layer.Detune / 200, Hold(layer), dice), at, level * .7, -.7);
                    sound.Add(Render(layer, note + layer.Detune / 200, Hold(layer), dice), at, level * .7, .7);
                }
                level *= layer.Fade;
                at += layer.Every;
            }
        }
        return sound;
    }

    static Sound Render(Layer layer, double note, double hold, Dice dice)
    {
        var samples = new float[(int)((layer.Attack + hold + layer.Decay) * Sound.Rate)];
        var rise = layer.Attack * Sound.Rate;
        var fall = (layer.Attack + hold) * Sound.Rate;
        // Since exp(-6.9) is about .001, the level falls by 60 dB in the decay time.
        var fade = Math.Exp(-6.9 / (layer.Decay * Sound.Rate));
        var source = Source.Create(layer, Pitch.Hertz(note + layer.Pitch.At(0)), dice);
        Filter low = new(), high = new(), band = new();
        double falling = 1;

        for (var start = 0; start < samples.Length; start += Block)
        {
            var part = (double)start / samples.Length;
            var time = (double)start / Sound.Rate;
            // Players let a tone settle before they let it swing.
            var vibrato = layer.Vibrato * Math.Min(1, time / .35) * Math.Sin(Math.Tau * layer.VibratoRate * time);
            // With a PitchTime the bend runs in seconds and then stays at its end; without one it
            // stretches over the whole note.
            var bend = layer.Pitch.At(layer.PitchTime > 0 ? Math.Min(1, time / layer.PitchTime) : part);
            var step = Pitch.Hertz(note + bend + vibrato) / Sound.Rate;
            if (layer.Low != null) low.Tune(layer.Low.At(part, hertz: true), layer.Resonance);
            if (layer.High != null) high.Tune(layer.High.At(part, hertz: true), .7);
            if (layer.Band != null) band.Tune(layer.Band.At(part, hertz: true), layer.Resonance);

            for (var i = start; i < Math.Min(start + Block, samples.Length); i++)
            {
                var x = source.Next(step, part);
                if (layer.Band != null) x = band.Next(x).Band;
                // The divisor keeps an input of 1 at 1, however strong the drive.
                if (layer.Drive > 0) x = Math.Tanh(x * (1 + layer.Drive)) / Math.Tanh(1 + layer.Drive);
                if (layer.Low != null) x = low.Next(x).Low;
                if (layer.High != null) x = high.Next(x).High;

                // A smooth S-curve from 0 to 1: halfway through the attack it gives .25 * 2 = .5.
                // With no attack the test fails, so nothing is divided by zero.
                if (i < rise) x *= i / rise * (i / rise) * (3 - 2 * i / rise);
                // Takes off what is left after 60 dB, so that the end is silence and not a click.
                if (i > fall) x *= ((falling *= fade) - .001) / .999;
                samples[i] = (float)x;
            }
        }
        return new Sound(samples, samples);
    }
}
