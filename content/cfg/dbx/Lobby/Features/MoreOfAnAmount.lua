-- Where the plus beside an amount of the currency bar leads.
AccountItemAddGoto = {}

function AccountItemAddGoto.IsShow(class, name)
    return name == "Fuel"
end

function AccountItemAddGoto.Do(class, name)
    QXUIUtils.UseFuelBoxes(nil)
end
