namespace Game;

/// <summary>Characteristics of one source, shown together under one title.</summary>
public class CharInfoBlock
{
    public string key = "";

    public string GetTitleText() => throw new NotImplementedException();
    public string GetCharText(int index) => throw new NotImplementedException();
}
