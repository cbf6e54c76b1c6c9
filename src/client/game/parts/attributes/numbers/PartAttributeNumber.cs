using System.Numerics;
using System.Xml;

namespace Game;

/// <summary>One number of a part, kept apart by where its shares come from.</summary>
public abstract class PartAttributeNumber<T>(string name, string descKey, T limit) : PartAttribute where T : struct, INumber<T>
{
    /// <summary>The part's own value, with what its level and stars add.</summary>
    public T base_;

    /// <summary>What characteristics add.</summary>
    public T char_;

    /// <summary>What stat points add.</summary>
    public T sp;

    /// <summary>The same value of the unit's other parts.</summary>
    public T sub;

    /// <summary>As written in the tables: the value, and what a level and a star add.</summary>
    public T base1, levelUp1, starUp1;

    /// <summary>What all levels and stars add.</summary>
    public T levelUp, starUp;

    public T charAdd;

    /// <summary>In percent of the base.</summary>
    public float charAddPercent;

    /// <summary>In percent of another value, as a repair rate of the most hit points.</summary>
    public float charAddMaxPercent;

    /// <summary>What the tables call it; empty when it doesn't come from there.</summary>
    public readonly string attrName = name;

    public readonly string descKey = descKey;

    /// <summary>The most that the total can be; 0 or less means no limit.</summary>
    public readonly T limit = limit;

    public float sort { get; set; } = PartAttributeConfig.GetSort(descKey);
    public virtual T baseIncludeSub => base_ + sub;

    public virtual T total
    {
        get
        {
            var sum = baseIncludeSub + sp + char_;
            return limit > T.Zero && sum > limit ? limit : sum;
        }
    }

    /// <summary>What texts show as added to the base.</summary>
    protected T added => char_ + sp + sub;

    protected abstract T From(float value);
    protected abstract T Read(XmlElement? e, T defaultValue);

    /// <summary>Works out what the part's level and stars add.</summary>
    protected abstract void Grow(Part part);

    protected abstract void LoadGains(CharacteristicsList list, CharType add, CharType percent, CharType maxPercent);

    /// <summary>The flat gain together with the two that are percentages.</summary>
    protected abstract T SumGains(float fromBase, float fromMax);

    public void Clear()
    {
        base_ = T.Zero;
        char_ = T.Zero;
        sp = T.Zero;
        sub = T.Zero;
        base1 = T.Zero;
        levelUp1 = T.Zero;
        starUp1 = T.Zero;
        levelUp = T.Zero;
        starUp = T.Zero;
        charAdd = T.Zero;
        charAddPercent = 0;
        charAddMaxPercent = 0;
    }

    public void CopyBaseFrom(PartAttributeNumber<T> src)
    {
        base_ = src.base_;
        base1 = src.base1;
        levelUp1 = src.levelUp1;
        starUp1 = src.starUp1;
        (levelUp, starUp) = (src.levelUp, src.starUp);
    }

    /// <summary>Takes over the value of the main part, or adds that of another one.</summary>
    public void Add(PartAttributeNumber<T> other, bool isMain)
    {
        if (isMain) CopyBaseFrom(other);
        else sub += other.base_;
    }

    public void LoadBase(Part part, XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, T baseDefault)
    {
        if (attrName == "")
        {
            base1 = base_ = baseDefault;
            levelUp1 = starUp1 = levelUp = starUp = T.Zero;
            return;
        }
        base1 = Read(e_base, baseDefault);
        levelUp1 = Read(e_levelup, T.Zero);
        starUp1 = Read(e_starup, T.Zero);
        Grow(part);
        base_ = base1 + levelUp + starUp;
    }

    /// <summary>Takes all shares from a skill; nothing has to be summed after it.</summary>
    public void Load_SkillAttr(Part? part, SkillAttr attr)
    {
        Clear();
        if (attrName == "") return;
        base1 = From(attr.GetBase1(attrName));
        levelUp1 = From(attr.GetLevelUp1(attrName));
        starUp1 = From(attr.GetStarUp1(attrName));
        levelUp = From(attr.GetLevelUp(attrName));
        starUp = From(attr.GetStarUp(attrName));
        base_ = From(attr.GetBase(attrName));
        char_ = From(attr.Get(attrName, 0)) - base_;
    }

    public void Load_SkillAttr(Part? part, SkillAttr attr, CharType charTypeAdd)
    {
        Load_SkillAttr(part, attr);
        if (part != null && attrName != "") char_ += T.CreateChecked(part.charList.GetCharGainInt(charTypeAdd));
    }

    public void LoadChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent = CharType.None) =>
        LoadGains(part.charList, charTypeAdd, charTypeAddPercent, CharType.None);

    public void LoadCharMaxPercent(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddMaxPercent) =>
        LoadGains(part.charList, charTypeAdd, charTypeAddPercent, charTypeAddMaxPercent);

    public void LoadSp(Unit unit, StatGainType stType) =>
        sp = From(unit.statPoint!.GetGainFloat(float.CreateChecked(baseIncludeSub), stType));

    /// <summary>Works out what the loaded characteristics add.</summary>
    public void SumChar() => SumChar(T.Zero);

    public void SumChar(T maxValue) =>
        char_ = SumGains(charAddPercent * float.CreateChecked(baseIncludeSub) * 0.01f,
            charAddMaxPercent * float.CreateChecked(maxValue) * 0.01f);

    public string GetNameText() => PartAttributeConfig.GetAttribueName(descKey);
    public abstract string GetValueText();
    public abstract string GetTotalText();
    public abstract string GetAddText();
    public virtual string ToTextString() => Line(GetValueText());

    public string ToTextString(Part part, PartAttributeShowContent content)
    {
        if (content == PartAttributeShowContent.Current) return ToTextString();
        var step = content is PartAttributeShowContent.LevelUpAdd or PartAttributeShowContent.StarUpAdd
            ? StepText(part, content == PartAttributeShowContent.StarUpAdd)
            : "";
        return step == "" ? "" : Line(step);
    }

    public string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, descValue);

    protected string Line(string value) => GetNameText() + PartAttributeConfig.space + value;

    /// <summary>What one more level or star adds; empty when that is nothing.</summary>
    protected abstract string StepText(Part part, bool isStar);

    /// <summary>What the description shows.</summary>
    protected abstract object descValue { get; }
}
