namespace Game;

/// <summary>A stored preference that reads and writes like a variable: setting it stores it at once.</summary>
public abstract class KestPerf<T>(string key)
{
    protected readonly string _key = key;
    protected T _value = default!;

    public T value
    {
        get => _value;
        set
        {
            _value = value;
            Save();
        }
    }

    public static implicit operator T(KestPerf<T> preference) => preference._value;

    public static bool operator ==(KestPerf<T> preference, T value) => EqualityComparer<T>.Default.Equals(preference._value, value);
    public static bool operator !=(KestPerf<T> preference, T value) => !(preference == value);

    public T Get() => _value;
    public void Set(T newValue) => value = newValue;

    public abstract void Save();

    /// <summary>Takes over what is stored, or the default when nothing is.</summary>
    public abstract void Load(T defaultValue);

    public override bool Equals(object? obj) => obj is KestPerf<T> other ? Equals(_value, other._value) : Equals(_value, obj);
    public override int GetHashCode() => _value?.GetHashCode() ?? 0;
    public override string ToString() => _value?.ToString() ?? "";
}

/// <summary>A stored whole number.</summary>
public sealed class KestPerfInt(string key) : KestPerf<int>(key)
{
    public static KestPerfInt Create(string name, int defaultValue) => new KestPerfInt(name).Loaded(defaultValue);

    public override void Save() => Preferences.SetInt(_key, _value);
    public override void Load(int defaultValue) => _value = Preferences.GetInt(_key, defaultValue);
}

/// <summary>A stored flag, kept as 1 or 0.</summary>
public sealed class KestPerfBool(string key) : KestPerf<bool>(key)
{
    public static KestPerfBool Create(string name, bool defaultValue) => new KestPerfBool(name).Loaded(defaultValue);

    public override void Save() => Preferences.SetInt(_key, _value ? 1 : 0);
    public override void Load(bool defaultValue) => _value = Preferences.GetInt(_key, defaultValue ? 1 : 0) == 1;
}

/// <summary>A stored text.</summary>
public sealed class KestPerfString(string key) : KestPerf<string>(key)
{
    public static KestPerfString Create(string name, string defaultValue) => new KestPerfString(name).Loaded(defaultValue);

    public override void Save() => Preferences.SetText(_key, _value);
    public override void Load(string defaultValue) => _value = Preferences.GetText(_key, defaultValue);
}

/// <summary>A stored number.</summary>
public sealed class KestPerfFloat(string key) : KestPerf<float>(key)
{
    public static KestPerfFloat Create(string name, float defaultValue) => new KestPerfFloat(name).Loaded(defaultValue);

    public override void Save() => Preferences.SetFloat(_key, _value);
    public override void Load(float defaultValue) => _value = Preferences.GetFloat(_key, defaultValue);
}

/// <summary>A stored member of an enumeration, kept as its number.</summary>
public sealed class KestPerfEnum<T>(string key) : KestPerf<T>(key) where T : struct, Enum
{
    public static KestPerfEnum<T> Create(string name, T defaultValue) => new KestPerfEnum<T>(name).Loaded(defaultValue);

    public override void Save() => Preferences.SetInt(_key, NumberOf(_value));
    public override void Load(T defaultValue) => _value = (T)Enum.ToObject(typeof(T), Preferences.GetInt(_key, NumberOf(defaultValue)));

    private static int NumberOf(T member) => Convert.ToInt32(member, Numbers.culture);
}

/// <summary>Lets a preference be made and loaded in one expression.</summary>
file static class Loading
{
    public static TPreference Loaded<TPreference, T>(this TPreference preference, T defaultValue) where TPreference : KestPerf<T>
    {
        preference.Load(defaultValue);
        return preference;
    }
}
