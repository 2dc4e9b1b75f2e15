using Brimvale.Common.Audio;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Lets the words of the text on its object appear letter by letter, on real time and with a voice of small sounds.</summary>
public sealed class Typewriter : Component
{
    const int LettersPerSound = 3;

    readonly DialogueMarkupConverter _markup = new();

    /// <summary>The rest after a comma or a sentence.</summary>
    float _punctuationPause = 0.4f;

    string _letterSound = "dialogue-letter";
    string _heroColor = "#f6ec82";
    string _evilColor = "#ff8578";
    string _princessColor = "#f59cff";

    IAudioService _audio;
    string _letters = "";
    float _secondsPerLetter;
    float _untilNextLetter;

    public int Length => _letters.Length;

    public bool IsTyping => Label.VisibleCharacters < Length;

    Text Label => field ??= GetComponent<Text>()!;

    void Construct(IAudioService audio) => _audio = audio;

    /// <summary>Whether the voice rests after this letter. A run of marks gets one rest, after its last.</summary>
    public static bool PausesAfter(string text, int index) => index < text.Length - 1 && text[index] switch
    {
        ',' or '、' or '，' or '。' => true,
        '.' or '…' => text[index + 1] != text[index],
        '!' or '?' or '！' or '？' => text[index + 1] is not ('!' or '?' or '！' or '？'),
        _ => false,
    };

    public void Type(string phrase, float secondsPerLetter)
    {
        (_markup.HeroColorRef, _markup.EvilColorRef, _markup.PrincessColorRef) = (_heroColor, _evilColor, _princessColor);
        Label.Value = _markup.ToRichText(phrase);
        Label.VisibleCharacters = 0;
        (_letters, _secondsPerLetter, _untilNextLetter) = (Label.PlainText, secondsPerLetter, 0);
    }

    /// <summary>Types the phrase in so many seconds, however long it is, not counting the rests.</summary>
    public void TypeWithin(string phrase, float seconds)
    {
        Type(phrase, 0);
        _secondsPerLetter = seconds / Math.Max(Length, 1);
    }

    public void Complete() => Label.VisibleCharacters = int.MaxValue;

    protected override void OnUpdate()
    {
        _untilNextLetter -= Clock.RealDeltaTime;
        while (IsTyping && _untilNextLetter <= 0)
        {
            var index = Label.VisibleCharacters++;
            if (index % LettersPerSound == 0) _audio.PlaySfx(_letterSound);
            _untilNextLetter += _secondsPerLetter + (PausesAfter(_letters, index) ? _punctuationPause : 0);
        }
    }
}
