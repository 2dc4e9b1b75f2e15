namespace Brimvale.Engine.Storage;

/// <summary>
/// Small values kept on this device by key. Changes reach the disk at the end of the frame, or at once with <see cref="Save"/>.
/// </summary>
public interface IStoredSettings
{
    IReadOnlyCollection<string> Keys { get; }

    bool HasKey(string key);
    string GetString(string key, string fallback = "");
    int GetInt(string key, int fallback = 0);
    float GetFloat(string key, float fallback = 0);
    bool GetBool(string key, bool fallback = false);
    void SetString(string key, string value);
    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetBool(string key, bool value);

    /// <summary>For statistics that change all the time: worth no write of their own, they go with the next one, or at the end.</summary>
    void SetUnhurried(string key, string value);

    void DeleteKey(string key);
    void Save();
}
