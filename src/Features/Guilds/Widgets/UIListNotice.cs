using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>
/// What stands in the middle of a list that shows nothing: a spinner while it loads, a picture with a sentence when there is nothing, and
/// another when nobody could say.
/// </summary>
public sealed class UIListNotice : Component
{
    SceneObject _spinner, _notice;
    Image _picture;
    Text _sentence;

    /// <summary>The list speaks for itself.</summary>
    public void Hide() => Object.SetActive(false);

    public void ShowLoading()
    {
        Object.SetActive(true);
        _spinner.SetActive(true);
        _notice.SetActive(false);
    }

    public void ShowEmpty(string sentenceKey) => Show("guild-empty", sentenceKey);

    /// <summary>The server gave no answer, which must not look like an empty list.</summary>
    public void ShowCutOff() => Show("guild-cut-off", "guild.cutOff");

    void Show(string picture, string sentenceKey)
    {
        Object.SetActive(true);
        _spinner.SetActive(false);
        _notice.SetActive(true);
        _picture.Sprite = picture;
        _sentence.Key = sentenceKey;
    }
}
