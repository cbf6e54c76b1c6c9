/*
 * Guards the copying of attack records, which are reused from shot to shot. CopyInto must
 * overwrite every value of the record that it fills, and KeptIn must decide whether a holder can
 * share a record or needs a copy. The first test finds the fields by reflection, so a newly added
 * public field is checked without a change here.
 */
namespace ClientTests;

public class AttackCopyTests
{
    /// <summary>A field that the copy forgets would keep what the pooled bullet's last shot had.</summary>
    [Fact]
    public void AReusedRecordTakesOverEveryValue()
    {
        // Fields whose names start with info are left out, such as infoAE, which is a record
        // itself and is compared below.
        var fields = typeof(AttackInfo).GetFields().Where(field => !field.IsStatic && !field.Name.StartsWith("info")).ToList();
        var shot = new AttackInfo();
        foreach (var field in fields.Where(field => field.FieldType.IsValueType || field.FieldType == typeof(string)))
            field.SetValue(shot, OtherThan(field.GetValue(shot)!));
        AttackInfo? own = null;
        // Fills the record and its infoAE beforehand, so that the copy below has to overwrite old
        // values in both.
        new AttackInfo().CopyInto(ref own)._GenEffectInfo();

        var copy = shot.CopyInto(ref own);

        foreach (var record in new[] { copy, copy.infoAE })
            Assert.All(fields, field => Assert.Equal(field.GetValue(shot), field.GetValue(record)));
    }

    [Fact]
    public void ABulletSharesAWeaponsRecordButCopiesOneThatIsFilledAgain()
    {
        AttackInfo? ofSkill = null, ofMissile = null, ofBlast = null;
        var weapon = new AttackInfo { attack = 10 };
        Assert.Same(weapon, weapon.KeptIn(ref ofMissile));

        // The skill's record is filled again for the next missile. The blast keeps its 10 only
        // because KeptIn copied that record instead of sharing it.
        var blast = weapon.CopyInto(ref ofSkill).KeptIn(ref ofMissile).KeptIn(ref ofBlast);
        var nextMissile = new AttackInfo { attack = 20 }.CopyInto(ref ofSkill).KeptIn(ref ofMissile);

        Assert.Equal((10, 20), (blast.attack, nextMissile.attack));
    }

    /// <summary>
    /// Gives a value that surely differs from the default, so a forgotten field shows. The last
    /// case works for enums only; a field of another type needs a case of its own.
    /// </summary>
    private static object OtherThan(object value) => value switch
    {
        bool flag => !flag,
        int number => number + 1,
        float number => number + 1,
        string text => text + "x",
        Vector2 => new Vector2(1, 2),
        _ => Enum.ToObject(value.GetType(), Convert.ToInt32(value) + 1),
    };
}
